/*
 * Tests requests for digital certificates from both sides: users ask to enrol or de-enrol a
 * certificate, and staff approve or reject. Steps go through the screens or, where the screen
 * isn't the point, straight to the sandbox bank with `send`. Results are read from the page, from
 * the sandbox's data or from the calls that `bank` has recorded.
 */
import { certificates, hasUserSigned } from "@sandbox/data/certificates";
import { messages } from "@sandbox/data/mails";
import { users } from "@sandbox/data/users";
import { findOrRefuse } from "@sandbox/server/records";
import { signed, signingKey } from "@sandbox/server/signing-key";
import { cleanup, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank, send } from "@/test/bank";
import { enter, open, press } from "@/test/open";

const text = (words: string | RegExp) => screen.findByText(words);

test("staff reject a request for a certificate with a reason that the user can read, and approve the next one", async () => {
  // Submits a request as `maker`, then switches to `adminmaker` and opens it from the search
  // results. It ends on the opened request, so the test can press "Reject" or "Authorize" next.
  // Each `cleanup` removes the previous user's screen before another one opens.
  const ask = async () => {
    cleanup();
    await open("digital-signature-enrol", { as: "maker" });
    await press("Submit");
    await press("Proceed");
    await text(/Request is Successfully Initiated/);
    cleanup();
    await open("digital-signature-enrol-admin", { as: "adminmaker" });
    await press("Search");
    await press("maker");
  };
  await ask();
  await press("Reject");
  await text("Please enter the reason. The user will see it.");
  await enter("Reject Reason", "The key belongs to somebody else.");
  await press("Reject");
  await text("Digital Certificate Enrolment Request is Successfully Rejected");
  // What the staff typed has to reach the user unchanged, after the standard sentence.
  expect(messages[0]!.messageBody).toBe("Your request was rejected. The key belongs to somebody else.");

  // A rejection doesn't bar the user from asking again, so the same steps have to work a second
  // time.
  await ask();
  await press("Authorize");
  await text("Digital Certificate Enrolment Request is Successfully Approved");
  cleanup();
  // Once approved, a further attempt by the same user is answered with a message instead of a new
  // request.
  await open("digital-signature-enrol", { as: "maker" });
  await press("Submit");
  await press("Proceed");
  await text("Request already Authorised");
});

test("staff can reject the de-enrolment of a certificate without a reason", async () => {
  await send("director", "PATCH cz/v1/digisign/deEnroll", { idUser: "director" });
  await open("digital-signature-deenrol-admin", { as: "adminmaker" });
  await press("Search");
  await press("director");
  await text("Certificate Details");
  await press("Reject");
  await text("Digital Certificate De-Enrolment Request is Successfully Rejected");
  expect(screen.getAllByText("Status")).toHaveLength(1);
  // The one recorded call carries the status for a rejected de-enrolment and no reason.
  expect(bank.sent("PUT cz/v1/digisign/requests/director")).toEqual([{ status: "DR" }]);
});

test("an expired certificate can't be enrolled or approved, and its signatures aren't accepted", async () => {
  const director = findOrRefuse(users, "director", "userName");
  // A function, so that the same signature can be checked before and after the expiry date
  // changes. As the first check succeeds, the date alone explains why the second fails.
  const signs = () => hasUserSigned(director, "a payment", { signedData: signed("a payment"), digiSignRefNo: signingKey.serialNumber });
  expect(signs()).toBe(true);
  for (const certificate of certificates) certificate.expiryDate = "2026-04-30";
  expect(signs()).toBe(false);
  const { customer, serialNumber } = signingKey;
  // The elements are awaited in turn, so the enrolment is answered before the approval is sent.
  // Both have to be refused with the same message, which shows 2026-04-30 as "30 Apr 2026".
  for (const answer of [
    await send("maker", "POST cz/v1/digisign/enroll", { customer, serialNumber }),
    await send("adminmaker", "PUT cz/v1/digisign/requests/approver", { status: "A" }),
  ])
    expect(answer.body.message.detail).toBe("This certificate has expired on 30 Apr 2026.");
});
