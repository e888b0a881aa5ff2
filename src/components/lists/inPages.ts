/**
 * The `load` of a `PagedList` that is narrowed by marks: further pages go on with the first one's question, whatever was
 * marked since.
 */
export function inPages<Question, Reply>(
  question: (keyword: string) => Question,
  ask: (asked: Question, page: number, keyword: string, size: number) => Reply,
) {
  let asked: Question
  return (page: number, keyword: string, size: number) => {
    if (page === 1) asked = question(keyword)
    return ask(asked, page, keyword, size)
  }
}
