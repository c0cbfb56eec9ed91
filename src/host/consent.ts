import { storage } from './storage';

const CONSENT_KEY = 'kx_privacy_consent';

export type Consent = 'granted' | 'declined';

/** The player's answer to the privacy policy; null before the first one. */
export function getConsent(): Consent | null {
  const answer = storage.read(CONSENT_KEY);
  return answer === 'granted' || answer === 'declined' ? answer : null;
}

/** Stores the answer. If that fails, the question comes back at the next start. */
export function setConsent(answer: Consent): void {
  try {
    storage.write(CONSENT_KEY, answer);
  } catch {
    // Asked again at the next start.
  }
}
