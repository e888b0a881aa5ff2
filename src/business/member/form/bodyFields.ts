/** What a store keeps of its members' habits and bodies, field by field, as the form asks for it and the profile shows it. */

interface Field {
  /** In the member's archive or body data. */
  field: string
  label: string
  /** Tells what there is to choose from. Without it the answer is typed. */
  typeCode?: string
  several?: boolean
  /** There may be so many that they are searched. */
  long?: boolean
}

export interface ArchiveField extends Field {
  /** The profile leaves it out. */
  formOnly?: boolean
}

/** Read, one choice comes as its id, with its text under `…Value`; several come as a list of entries. */
export const archiveFields: ArchiveField[] = [
  { field: 'consumerPsychology', label: '消费心理', typeCode: 'consumer_psychology', several: true },
  { field: 'priceSensitivity', label: '价格敏感度', typeCode: 'price_sensitivity' },
  { field: 'property', label: '资产情况', typeCode: 'property_status', several: true },
  { field: 'cognitiveLevel', label: '认知水平', typeCode: 'cognitive_level' },
  { field: 'commonTools', label: '常用工具', typeCode: 'common_tools', several: true },
  { field: 'customerCompactness', label: '客情紧密度', typeCode: 'customer_compactness' },
  { field: 'servicePreference', label: '服务喜好', typeCode: 'service_preference', several: true, long: true },
  { field: 'subordinateCompanies', label: '所属公司' },
  { field: 'industryType', label: '所属行业', typeCode: 'industry_type', formOnly: true },
  { field: 'position', label: '职务', typeCode: 'position' },
]

export interface BodyField extends Field {
  unit?: string
  /** What can be typed beside the choice, and what leads over to it in the profile. */
  more?: {
    field: string
    after: string
    /** The choice that it belongs to, by name. */
    beside?: '有'
  }
}

interface BodySection {
  title: string
  /** In the profile it goes on under the heading before it. */
  goesOn?: boolean
  fields: BodyField[]
}

export const bodySections: BodySection[] = [
  {
    title: '体格类',
    fields: [
      { field: 'height', label: '身高', unit: 'cm' },
      { field: 'weight', label: '体重', unit: 'kg' },
      { field: 'waistline', label: '腰围 ', unit: 'cm' },
      { field: 'hip', label: '臂围 ', unit: 'cm' },
      { field: 'rhr', label: '静息心率', unit: '/次/分' },
      { field: 'bodyFat', label: '体脂率', unit: '%' },
    ],
  },
  {
    title: '生活方式',
    fields: [
      { field: 'workLoad', label: '工作劳动量', typeCode: 'workload' },
      { field: 'workingPressure', label: '工作压力', typeCode: 'working_pressure' },
      { field: 'sleepTime', label: '睡眠时间', typeCode: 'sleep_time' },
      { field: 'sleepHigh', label: '睡眠质量', typeCode: 'sleep_quality' },
      { field: 'drinkingHehavior', label: '饮水习惯', typeCode: 'drinking_habits' },
      { field: 'foodTaste', label: '食物口味', typeCode: 'food_taste' },
      {
        field: 'eatingHabits',
        label: '饮食喜好',
        typeCode: 'dietary_preferences',
        several: true,
        long: true,
        more: { field: 'otherEatingHabits', after: ',' },
      },
      { field: 'defecationStatus', label: '排便状况', typeCode: 'defecation' },
    ],
  },
  {
    title: '生理机能',
    fields: [
      { field: 'menstrualCycle', label: '生理周期', typeCode: 'physiological_cycle' },
      { field: 'stomach', label: '肠胃机能', typeCode: 'gastrointestinal_function' },
      { field: 'bloodCirculation', label: '血液循环', typeCode: 'blood_circulation' },
      { field: 'spiritualSentiment', label: '精神情志', typeCode: 'spiritual_sustenance' },
      { field: 'resistance', label: '抵抗力', typeCode: 'resistance' },
      { field: 'breast', label: '乳房', typeCode: 'breast' },
      { field: 'leucorrhea', label: '白带', typeCode: 'leucorrhea' },
      {
        field: 'gynecologicalDiseases',
        label: '妇科疾病',
        typeCode: 'gynecological_diseases',
        more: { field: 'otherGynecologicalDiseases', after: '，详细：', beside: '有' },
      },
    ],
  },
  {
    title: '身体健康问题',
    fields: [
      { field: 'headAndNeck', label: '头颈部', typeCode: 'head_neck' },
      { field: 'shoulderArmHand', label: '肩臂手', typeCode: 'shoulder_arm_hand', several: true },
      { field: 'thoraxAndBack', label: '胸背部', typeCode: 'chest_back', several: true },
      { field: 'lowerLimbs', label: '下肢', typeCode: 'lower_limbs', several: true },
      { field: 'waistHip', label: '腰髋', typeCode: 'waist_hip', several: true },
    ],
  },
  {
    title: '过敏与病史',
    goesOn: true,
    fields: [
      {
        field: 'allergyHistory',
        label: '过敏',
        typeCode: 'allergy',
        more: { field: 'otherAllergyHistory', after: '、' },
      },
      {
        field: 'medicalAesthetics',
        label: '医美',
        typeCode: 'medical_aesthetics',
        more: { field: 'otherMedicalAesthetics', after: '，详细：', beside: '有' },
      },
      {
        field: 'anamnesis',
        label: '既往病史',
        typeCode: 'previous_history',
        more: { field: 'otherAnamnesis', after: '，详细：', beside: '有' },
      },
    ],
  },
  {
    title: '体质类',
    goesOn: true,
    fields: [{ field: 'constitution', label: '体质', typeCode: 'physique', several: true }],
  },
]
