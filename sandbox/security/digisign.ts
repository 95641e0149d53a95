/*
 * Takes a user's certificate through enrolment and removal, each of which is requested by the user
 * and decided by an administrator. The certificate's `status` carries the whole process: `I` leads
 * to `A` or `R`, and `DI` leads to `DA` or `DR`. `request` makes the first step and the put on a
 * request the second, and both refuse a step that doesn't fit the current status. A separate
 * resource, open to anyone, tells which user a signing session has identified.
 */
import { raise } from "../data/alerts";
import { type Certificate, certificates, hasExpired } from "../data/certificates";
import { dayInWords } from "../data/dates";
import { users } from "../data/users";
import { now } from "../server/clock";
import { digits } from "../server/digits";
import { findOrRefuse, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, own, patch, post, put, task } from "../server/resource";
import { oneOf } from "../server/shape";

/** User names by the session in which a digital signature has identified them. */
const identified: Record<string, string> = { "sample-signature": "maker" };

function checkAge(certificate: Certificate): void {
  if (hasExpired(certificate)) refuse("PERN_DSG_0005", say`This certificate has expired on ${dayInWords(certificate.expiryDate)}.`);
}

/** Requests to enrol a certificate (`I`) or to remove it (`DI`). An administrator decides on the request. */
function request(
  userName: string,
  status: "I" | "DI",
  from: (string | undefined)[],
  key?: Pick<Certificate, "customer" | "serialNumber">,
): Response {
  // The certificate has to exist before it can be enrolled, since a request only updates the
  // record found under the user's name.
  const certificate = findOrRefuse(certificates, userName, "idUser");
  const isRemoval = status === "DI";
  if (certificate.status === status) refuse("PERN_DSG_0001", "Request already Initiated");
  // The finished state depends on the direction: a removal is done at `DA`, an enrolment at `A`.
  // Testing this before `from` gives the user the more exact message.
  if (certificate.status === (isRemoval ? "DA" : "A")) refuse("PERN_DSG_0006", "Request already Authorised");
  if (!from.includes(certificate.status))
    refuse("PERN_DSG_0007", isRemoval ? "You have no enrolled certificate." : "The request to remove your certificate is still pending.");
  // Only enrolment checks the age, so an expired certificate can still be removed.
  if (status === "I") checkAge(certificate);
  // A removal passes no `key`, which `Object.assign` skips, so the customer and serial number
  // stay. The reason for an earlier rejection is cleared, because it doesn't belong to the new
  // request.
  Object.assign(certificate, key, { status, requestDate: now().toISOString(), rejectReason: undefined });
  // Status 202 says that the request has been accepted but not carried out, as an administrator
  // still has to decide.
  return Response.json({ status: { result: "SUCCESSFUL", referenceNumber: digits(12) } }, { status: 202 });
}

export default [
  get("cz/v1/digisign/digiSignDetails", ({ user }) => {
    // The fields are picked one by one so that the status, customer and reason for rejection stay
    // out of the answer.
    const { idUser, authorityName, serialNumber, issueDate, expiryDate, issuerDN } = findOrRefuse(certificates, user.userName, "idUser");
    return { idUser, authorityName, serialNumber, issueDate, expiryDate, issuerDN };
  }),
  own(
    post("cz/v1/digisign/enroll", { customer: "text", serialNumber: "text" }, ({ user, body }) =>
      request(user.userName, "I", [undefined, "R", "DA"], body),
    ),
  ),
  own(
    patch("cz/v1/digisign/deEnroll", { idUser: "text" }, ({ user, body }) => {
      // The change is made by the signed-in user's name. The ID in the body is only compared with
      // it, so it can't select another user's certificate.
      if (body.idUser !== user.userName) refuse("PERN_DSG_0002", "This certificate is another user's.");
      return request(user.userName, "DI", ["A", "DR"]);
    }),
  ),
  by(
    ["ADMIN"],
    [
      get("cz/v1/digisign/requests", ({ query }) => ({
        digiSignDetailsDtoData: where(certificates, query, "status", {
          userId: ({ idUser }, wanted) => idUser.includes(wanted.toLowerCase()),
          // The first ten characters of an ISO time are its date, and such dates sort correctly as
          // text. Both limits include the day itself.
          fromDate: ({ requestDate = "" }, wanted) => requestDate.slice(0, 10) >= wanted,
          toDate: ({ requestDate = "" }, wanted) => requestDate.slice(0, 10) <= wanted,
        })
          .filter(({ status }) => status)
          .map((certificate) => ({
            digiSignDetailuserId: certificate.idUser,
            digiSignDetailAuthorityName: certificate.authorityName,
            digiSignDetailSerialNumber: certificate.serialNumber,
            digiSignDetailIssueDate: certificate.issueDate,
            digiSignDetailExpiryDate: certificate.expiryDate,
            digiSignDetailIssuerDN: certificate.issuerDN,
            digiSignDetailRegistrationDate: certificate.requestDate,
            digiSignDetailStatus: certificate.status,
          })),
      })),
      task(
        "UM_M_DSG",
        "Digital Certificate Request",
        put(
          "cz/v1/digisign/requests/{userId}",
          { status: oneOf("A", "R", "DA", "DR"), "rejectReason?": "text" },
          ({ userId, body: { status, rejectReason } }) => {
            const certificate = findOrRefuse(certificates, userId, "idUser");
            // `DA` and `DR` need a pending `DI`, while `A` and `R` need a pending `I`. A decision
            // replaces the pending status, so a second one on the same request is refused here.
            if (certificate.status !== (status.startsWith("D") ? "DI" : "I"))
              refuse("PERN_DSG_0004", "This request has already been approved or rejected.");
            // The age was checked at the request, but the certificate may have expired since.
            // Rejecting it stays possible.
            if (status === "A") checkAge(certificate);
            Object.assign(certificate, { status, rejectReason });
            // Both `R` and `DR` end in `R` and are reported as rejected, `A` and `DA` as approved.
            raise(findOrRefuse(users, userId, "userName"), "PI_CERT", {
              decision: status.endsWith("R") ? "rejected" : "approved",
              reason: rejectReason ?? "",
            });
          },
        ),
        { approval: false },
      ),
    ],
  ),
  by(
    "anyone",
    get("cz/v1/brimdigital/fetchSession?sessionId={sessionId}", ({ sessionId }) => ({
      userName: identified[sessionId] ?? refuse("PERN_DSG_0003", "This session has ended. Please sign again.", 404),
    })),
  ),
];
