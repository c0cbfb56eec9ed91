import type { Material } from '../damage.table';

const marks = (text: string): readonly string[] =>
  text
    .trim()
    .split('\n')
    .map((line) => line.trim());

/**
 * The marks to draw for each damage, in the order of `MAT_DAMAGE`, each with its place and size. Places: r at the rim,
 * f at the foot, s at a side, a anywhere.
 */
export const DAMAGE_MARKS: Readonly<Record<Material, readonly string[]>> = {
  ceramic: marks(`
    crack r2 crack r1 chip r3 shard
    chip f2 chip f1 crack f2
    craze a2 chip s3 shard
    gap r3 crack a1
    slip r1 chip r1 chip r1
    peel a3 patch r2
    patch f2 crack f1 crack f1
    seam a3 seam a2`),
  paper: marks(`
    fold a2 tear s2 tear r2
    worm a3
    tide a3 yellow a2
    yellow a1 tear r3 tear s2
    trim a2 tear f1
    mould a3
    patch a2 patch s2 patch a1
    fold a3 fold a2 tear s2`),
  jade: marks(`
    vein a3 vein a2
    pit a3 soil a2
    bloom a3
    chip s2 chip r1 shard
    crack r2 crack r1 chip r1
    soil a3 soil a2
    seam a2
    scratch a3 dull a2`),
  stone: marks(`
    pit a2 bloom a1 dust f2
    bloom a3 bloom a2
    chip s2 chip r2 shard
    scratch a2 dull a2
    seam a3
    pit a3 dull a1
    gap r3 crack r2
    chip f3 shard`),
  metal: marks(`
    verdigris a3 dust f1
    verdigris a2 soil a3
    slip r2 crack a1
    dent r3 dent a2
    verdigris a1 hole a2
    seam a2 dull a1
    soil a2 dull a2
    chip r3`),
  wood: marks(`
    slip r3
    gap r2 gap r2
    worm a3 dust f3
    peel a3 peel a2
    ghost a2 scratch a1
    soil f3 chip f2 dust f2
    patch a3
    chip r1 chip s1 chip s1 chip r1`),
  lacquer: marks(`
    peel a3
    chip s2 crack s2 shard
    dent a3 crack a2
    peel a1 pit a2
    scratch a3 dull a2
    patch a3
    craze a3 craze a2
    pit a1 crack r1 peel a1`),
  clock: marks(`
    soil a2 dull a1 dust f1
    coil f1 scratch a1
    gear f1 scratch a1
    dent s2 star a2 shard
    knob f1 scratch a1
    coil f2 soil a1
    soil a3 dull a2
    scratch a2 dull a1`),
  textile: marks(`
    tear s2 tear f2 dull a1
    hole a2 tear r1
    worm a2 hole a1
    dull a3 scratch a1
    mould a3
    fold a3 fold a2
    tear s2 tear s2 tear f2 tear r1
    stitch a2 stitch a2`),
  misc: marks(`
    crack r2 crack a2
    chip r2 chip s1
    seam a2
    soil a3 dull a1
    dent a3 dent s2
    slip r2
    peel a3
    chip r1 scratch a2`),
};
