import type { Common } from "./index";

/** Addresses stay relative to the page's own origin. */
export const getServerURL = () => "";

export const downloadFile: Common["downloadFile"] = async (...args) => (await import("./download")).downloadFile(...args);

export const saveDocument: Common["saveDocument"] = async (...args) => (await import("./download")).save(...args);

export function logOut(afterLogout?: () => void, authenticator?: string): void {
  if (authenticator === "QUMAAuthenticator") afterLogout?.();
  else location.assign("/logout"); // the access manager in front of the bank ends its own session, too
}
