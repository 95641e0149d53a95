import { messages } from "@sandbox/data/mails";
import { cleanup, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { enter, open, press } from "@/test/open";

const text = (words: string | RegExp) => screen.findByText(words);

test("a request for a certificate is refused with a reason that its user reads, and a second one is approved", async () => {
  const ask = async () => {
    cleanup();
    await open("digital-signature-enrol", { as: "maker" });
    await press("Submit");
    await press("Proceed");
    await text(/Request is Successfully Initiated/);
    cleanup();
    await open("digital-signature-enrol-admin", { as: "adminmaker" });
    await press("Search");
    await userEvent.click(await screen.findByRole("button", { name: "maker" }));
  };
  await ask();
  await press("Reject");
  await text("Please enter the reason, which the user reads.");
  await enter("Reject Reason", "The key belongs to somebody else.");
  await press("Reject");
  await text("Digital Certificate Enrolment Request is Successfully Rejected");
  expect(messages[0]!.messageBody).toBe("Your request was rejected. The key belongs to somebody else.");

  cleanup();
  await open("digital-signature-enrol", { as: "maker" });
  await text("The key belongs to somebody else.");
  await text(/has rejected your last request/);

  await ask();
  await press("Authorize");
  await text("Digital Certificate Enrolment Request is Successfully Approved");
  cleanup();
  await open("digital-signature-enrol", { as: "maker" });
  await text("Request already Authorised");
  expect(screen.queryByText("The key belongs to somebody else.")).toBeNull();
});
