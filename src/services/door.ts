import { openPart } from '../page/late';

type Services = typeof import('./late/services');

let services: Services | undefined;

/** Fetches the thank-yous, the boards and the share card; they come once the player stands at his counter. */
export async function loadServices(): Promise<Services> {
  if (!services) {
    services = await import('./late/services');
    services.startServices();
  }
  return services;
}

/** Does something there: at once, or as soon as it has been fetched. */
export function inServices(run: (services: Services) => void): void {
  if (services) run(services);
  else openPart(loadServices, run);
}

/** Opens what a sponsor is told. */
export const openSponsorModal = (): void => inServices((part) => part.openSponsorModal());

/** Opens the leaderboards on one of them. */
export const openRankModal = (type?: string): void => inServices((part) => part.openRankModal(type));

/** Hands on what the store platform says of its boards; who never opened them hasn't asked. */
export const toBoards = (run: (services: Services) => void): void => {
  if (services) run(services);
};
