/*
 * Tests the services that lead to partners and embedded portals, and the administration of
 * Brimdigital, by using the screens against a simulated bank. Outgoing steps are caught instead of
 * carried out: submitted forms are collected in posted, and new windows and page changes are
 * mocked. Tests can hold, replace or fail single responses of the bank to check what happens in
 * between.
 */
import { cleanup, fireEvent, screen, waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { bank, tell } from "@/test/bank";
import { choose, enter, open, openNewestRequest, press } from "@/test/open";

/** The forms that were submitted, with their fields. */
const posted: { action: string; target: string; fields: Record<string, string> }[] = [];
// The mock takes the place of the real submission, which would leave the page. It has to be a
// function with its own this, as that is the submitted form.
vi.spyOn(HTMLFormElement.prototype, "submit").mockImplementation(function (this: HTMLFormElement) {
  // The fields are read at once, so later changes to the form don't alter the record.
  const fields = Object.fromEntries([...this.querySelectorAll("input")].map(({ name, value }) => [name, value]));
  // Only the path is kept, so the tests don't depend on the host.
  posted.push({ action: new URL(this.action).pathname, target: this.target, fields });
});

// Cancels one service while its address is still on the way and then chooses another. The late
// response must not open the first one.
test("the portal for new business receives the customer's ID, the service and a code, and the customer is logged out", async () => {
  const assign = vi.spyOn(location, "assign").mockImplementation(() => {});
  const openWindow = vi.spyOn(window, "open").mockReturnValue(null);
  await open("add-on-services");
  // The response waits until answer is called, which leaves time to cancel.
  const answer = bank.hold("GET cz/v1/redirection/DEMAT");
  await press("Click here to apply for Demat Account");
  await press("Proceed");
  await press("Cancel"); // before the bank has responded
  answer();
  await press("Click here to apply for locker"); // the service that the customer really wants
  await press("Proceed");
  // Exactly one window proves that the cancelled service didn't open after all.
  await waitFor(() => expect(openWindow).toHaveBeenCalledOnce());
  const { pathname, searchParams } = new URL(`${openWindow.mock.lastCall![0]}`);
  expect(pathname).toBe("/sandbox/portal/NEW_BUSINESS");
  // The lead type is LOCKER, the second choice, and not DEMAT.
  expect(Object.fromEntries(searchParams)).toMatchObject({
    custid: "000412",
    leadtype: "LOCKER",
    code: expect.stringMatching(/^\d{16}$/),
  });
  // Logging out comes last: the final call to the bank deletes the session.
  await waitFor(() => expect(assign).toHaveBeenCalled());
  expect(bank.calls.at(-1)!.address).toBe("DELETE session");
});

test("the menu entry for education loans shows that service first", async () => {
  // The parameters imitate those that the menu entry passes to the screen.
  await open("add-on-services", { params: { jsonData: { name: "apply-education-loan" } } });
  const [first] = await screen.findAllByRole("button", { name: /^Click here/ });
  // The text in the bundle has two spaces before "Education", but the accessible name has one.
  expect(first).toHaveAccessibleName("Click here to Apply for Education Loan");
});

test("the question before a partner's page has the service's name as its title", async () => {
  await open("card-tokenisation");
  await press("Click here for Card Tokenization");
  expect(await screen.findByRole("dialog", { name: "Card Tokenization" })).toBeVisible();
});

// Goes through one conversation with the frame: the first form, messages that must be ignored, the
// valid message, its repetition, and a failure with a retry.
test("an embedded portal continues once its page says that it's ready, ignores all other messages, and can be retried after a failure", async () => {
  await open("ss-yojana");
  await waitFor(() => expect(posted).toHaveLength(1));
  // Emptying the list makes the next wait count only forms submitted after this one.
  const [first] = posted.splice(0);
  expect(first).toMatchObject({ action: "/sandbox/portal/OMNI", fields: { request: expect.stringContaining("SSY") } });

  const frame = screen.getByTitle<HTMLIFrameElement>("Sukanya Samriddhi Yojana (SSY)");
  // Sends a message as if from the given window. The origin is the page's own unless a test passes
  // another.
  const say = (source: Window | null, data: unknown, origin = location.origin) =>
    fireEvent(window, new MessageEvent("message", { source, data, origin }));
  // The signs +, /, = and & would change if the text were encoded wrongly on its way, so they have
  // to arrive as they are.
  const ready = JSON.stringify({ operation: "IFrameReady_easba", data: { msg: "a+b/c=&d" } });
  // The first four messages each break one condition: the wrong window, a foreign origin, text
  // that isn't JSON, and an object where a JSON string is expected.
  say(window, ready);
  say(frame.contentWindow, ready, "https://evil.example");
  say(frame.contentWindow, "not JSON");
  say(frame.contentWindow, { operation: "IFrameReady_easba" });
  say(frame.contentWindow, ready);
  say(frame.contentWindow, ready); // while the bank is still preparing the next page
  await waitFor(() => expect(posted).toHaveLength(1));
  expect(posted[0]!.fields.encrdataRes).toBe("<request>a+b/c=&d</request>");
  // The repeated message didn't start a second request.
  expect(bank.calls.filter(({ address }) => address.includes("easba/redirect"))).toHaveLength(1);
  // The ignored messages didn't cause an error message either.
  expect(screen.queryByRole("alert")).toBeNull();

  // Makes the next request for the portal's page fail, so that the same valid message now leads to
  // an error.
  bank.fail("POST cz/v1/easba/redirect");
  say(frame.contentWindow, ready, new URL(location.href).origin);
  await press("Try again");
  // Index 1 is the form after the retry, as index 0 still holds the one from the first ready
  // message. It goes to the portal's starting address again.
  await waitFor(() => expect(posted[1]?.action).toBe("/sandbox/portal/OMNI"));
  expect(screen.getByTitle("Sukanya Samriddhi Yojana (SSY)")).toBeVisible();
});

test("if the bank has no address for a portal, the error message offers no retry", async () => {
  // An empty list stands for a setting that the bank doesn't have. Trying again wouldn't help, so
  // only the message is expected.
  tell("GET configurations/base/ExtSystemsConfig/properties/PERN_CZ_OMNI_URL", () => ({ configResponseList: [] }));
  await open("ss-yojana");
  expect(await screen.findByText(/^This page isn't available right now/)).toBeVisible();
  expect(screen.queryByRole("button", { name: "Try again" })).toBeNull();
});

test("after staff have paused a user's access to Brimdigital, that user can't log in with it", async () => {
  // Logs in by a direct request to the simulated bank, so the result shows the bank's own decision
  // and not that of a screen.
  const signIn = () =>
    bank.fetch(
      new Request("http://bank/pern/j_security_check", {
        method: "POST",
        headers: { usertype: "brimdigital" },
        body: new URLSearchParams({ j_username: "maker", j_password: "Sandbox@1" }),
      }),
    );
  // Without this first success, the refusal at the end would prove nothing.
  expect((await signIn()).status).toBe(200);
  await open("brimdigital-status", { as: "adminmaker" });
  // The space after the name is deliberate: the user has to be found all the same.
  await enter("Username", "maker ");
  await press("Search");
  expect(await screen.findByText("Active")).toBeVisible();
  // Removes the first screen, so that the searches below can't find its texts.
  cleanup();
  await open("update-brimdigital", { as: "adminmaker" });
  await enter("Username", "maker ");
  await choose("Brimdigital Status", "Pause");
  await press("Submit");
  // Pause has been chosen, but the review also shows the status that still applies.
  expect(await screen.findByText("Active")).toBeVisible();
  await press("Confirm");
  await screen.findByRole("button", { name: "Go To Dashboard" });
  await openNewestRequest("adminapprover");
  expect(await screen.findByText("Pause")).toBeVisible();
  await press("Approve");
  // The change takes effect only after a second employee approves it, so the login is repeated
  // until it's refused.
  await waitFor(async () => expect((await signIn()).status).toBe(401));
});

test("if it can't be read whether companies may use Brimdigital, staff have to choose before they can submit", async () => {
  // The status is read twice, by the page and again by its form, so both reads have to fail.
  for (const _ of ["the page", "its form"]) bank.fail("GET cz/v1/brimdigital/getGlobalStatus");
  await open("global-config", { as: "adminmaker" });
  await press("Edit");
  await press("Submit");
  // Submitting without a choice must not pass off a default as the current status.
  expect(await screen.findByText("Please select Enable/Disable")).toBeVisible();
});
