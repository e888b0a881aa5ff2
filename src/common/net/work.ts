export * from '@/shell/work'
