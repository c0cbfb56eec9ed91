import { storage } from './storage';

const CONSENT_KEY = 'kx_privacy_consent';

export type Consent = 'granted' | 'declined';

/** The player's answer to the privacy policy, if he gave one. */
export function getConsent(): Consent | null {
  const answer = storage.read(CONSENT_KEY);
  return answer === 'granted' || answer === 'declined' ? answer : null;
}

/** Keeps the answer. When it can't be kept, the question comes back at the next start. */
export function setConsent(answer: Consent): void {
  try {
    storage.write(CONSENT_KEY, answer);
  } catch {
    // Then it is asked again.
  }
}
