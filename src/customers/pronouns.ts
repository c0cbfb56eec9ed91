/** A text written for a man, told of a woman: 他 turns into 她, and 其他 stays. */
export const custSexText = (text: string): string =>
  text.replace(/其他|他/g, (found) => (found === '他' ? '她' : found));

/** The same text as it reads of this person. */
export const adaptPronouns = ({ sex }: { sex: string }, text: string): string =>
  sex === 'F' ? custSexText(text) : text;

/** "…的" after a seller's name; some names end so themselves. */
export const possessiveName = (name: string): string => (name.endsWith('的') ? name : `${name}的`);
