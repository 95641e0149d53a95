/*
 * Shows signed-in users their own certificate and lets them ask for it to be enrolled or
 * withdrawn. Both requests go through one function, which compares the present status with those
 * that it accepts before it writes the new one. A further route, open to anyone, turns a signature
 * session into a user name.
 */
import { certificates } from "./data/certificates";
import { one } from "./server/records";
import { refuse } from "./server/refusal";
import { by, get, patch, post } from "./server/resource";

/** The users whom a digital signature has identified, by its session. */
const identified: Record<string, string> = { "sample-signature": "maker" };

/** An administrator decides on each request. */
function request(userName: string, status: "I" | "DI", from: (string | undefined)[]): void {
  const certificate = one(certificates, userName, "idUser");
  // A certificate with no status yet, or with R or DA, can be enrolled. The request sets I, which
  // isn't in that list, so a second one is refused.
  if (!from.includes(certificate.status)) refuse("PERN_DSG_0001", "This can't be requested now.");
  Object.assign(certificate, { status, requestDate: new Date().toISOString() });
}

export default [
  get("cz/v1/digisign/digiSignDetails", ({ user }) => one(certificates, user.userName, "idUser")),
  post("cz/v1/digisign/enroll", { customer: "text", serialNumber: "text" }, ({ user }) =>
    request(user.userName, "I", [undefined, "R", "DA"]),
  ),
  patch("cz/v1/digisign/deEnroll", { idUser: "text" }, ({ user, body }) => {
    if (body.idUser !== user.userName) refuse("PERN_DSG_0002", "This certificate is another user's.");
    request(user.userName, "DI", ["A", "DR"]);
  }),
  by(
    "anyone",
    get("cz/v1/brimdigital/fetchSession?sessionId={sessionId}", ({ sessionId }) => ({
      userName: identified[sessionId] ?? refuse("PERN_DSG_0003", "This session has ended. Please sign again.", 404),
    })),
  ),
];
