/** Relationship stages by affection. */
export const LOVE_STAGES = [
  { min: 0, name: '相识' },
  { min: 25, name: '暧昧' },
  { min: 50, name: '热恋' },
  { min: 75, name: '深爱' },
  { min: 100, name: '挚爱·厮守' },
] as const;
