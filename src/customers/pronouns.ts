/** A text written for a man, told of a woman: 他 turns into 她, and 其他 stays. */
export const custSexText = (text: string): string =>
  text.replace(/其他|他/g, (found) => (found === '他' ? '她' : found));

/** The same text as it reads of this person. */
export const toldOf = ({ sex }: { sex: string }, text: string): string =>
  sex === 'F' ? custSexText(text) : text;
