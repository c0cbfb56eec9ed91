/** Starts the test mode that the page's address asks for, with "?tombTest" or "?questTest". */
export function startTestModes(): void {
  const asked = window.location.search
    .match(/[?&](tombTest|questTest)(?![^=&])/g)
    ?.map((key) => key.slice(1));
  if (!asked) return;
  import('./late/test-modes').then((modes) => modes[asked.includes('tombTest') ? 'tombTest' : 'questTest']());
}
