const MODERN_ERAS: readonly string[] = [
  '四十年代',
  '四十年代末',
  '五十年代',
  '六十年代',
  '七十年代',
  '八十年代',
  '八十年代末',
  '九十年代',
  '九十年代初',
  '近现代',
  '瑞士老货',
];

/** Whether an era is from the 1940s or later. */
export const isModernEra = (era: string): boolean => MODERN_ERAS.includes(era);
