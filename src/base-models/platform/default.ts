import type { Common } from "./index";

/** Addresses stay relative to the page's own origin. */
export const getServerURL = () => "";

export const downloadFile: Common["downloadFile"] = async (...args) => (await import("./download")).downloadFile(...args);

export const saveDocument: Common["saveDocument"] = async (...args) => (await import("./download")).save(...args);

export const share: Common["share"] = ({ picture, ...rest }) =>
  navigator.share({ ...rest, ...(picture && { files: [picture] }) }).catch(() => {}); // the user has cancelled

export const print = (): void => window.print();

export function logOut(afterLogout?: () => void, authenticator?: string): void {
  if (authenticator === "QUMAAuthenticator") afterLogout?.();
  else leaveAccessManager();
}

/** Ends the session of the access manager in front of the bank, too. It's no GET, as any image with that address could cause one. */
function leaveAccessManager(): void {
  const form = Object.assign(document.createElement("form"), { method: "post", action: "/logout" });
  document.body.append(form);
  form.submit();
}
