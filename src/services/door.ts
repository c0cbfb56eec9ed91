import { latePart } from '../page/late';

type Services = typeof import('./late/services-part');

/** Lazy-loaded chunk with sponsor gifts, leaderboards and share card, fetched in the background during the game. */
export const inServices = latePart(
  () => import('./late/services-part'),
  ({ startServices }) => startServices(),
);

/** Opens the sponsor dialog. */
export const openSponsorModal = (): void => inServices((part) => part.openSponsorModal());

/** Opens the leaderboards, with the one of this type selected. */
export const openRankModal = (type?: string): void => inServices((part) => part.openRankModal(type));

/** Passes on the platform's leaderboard responses. Without the chunk there was no request, so they are dropped. */
export function forwardToLeaderboards(run: (services: Services) => void): void {
  const services = inServices.there();
  if (services) run(services);
}
