import { latePart } from '../page/late';

type Services = typeof import('./late/services-part');

/** The thank-yous, the boards and the share card; they come once the player stands at his counter. */
export const inServices = latePart(
  () => import('./late/services-part'),
  ({ startServices }) => startServices(),
);

/** Opens what a sponsor is told. */
export const openSponsorModal = (): void => inServices((part) => part.openSponsorModal());

/** Opens the leaderboards on one of them. */
export const openRankModal = (type?: string): void => inServices((part) => part.openRankModal(type));

/** Hands on what the store platform says of its boards; who never opened them hasn't asked. */
export function forwardToLeaderboards(run: (services: Services) => void): void {
  const services = inServices.there();
  if (services) run(services);
}
