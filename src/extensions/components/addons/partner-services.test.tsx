import { cleanup, fireEvent, screen, waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { bank, tell } from "@/test/bank";
import { choose, enter, open, openNewestRequest, press } from "@/test/open";

/** Where forms were sent, with what they held. */
const posted: { action: string; target: string; fields: Record<string, string> }[] = [];
vi.spyOn(HTMLFormElement.prototype, "submit").mockImplementation(function (this: HTMLFormElement) {
  const fields = Object.fromEntries([...this.querySelectorAll("input")].map(({ name, value }) => [name, value]));
  posted.push({ action: new URL(this.action).pathname, target: this.target, fields });
});

test("the portal for new business learns who comes, what for, and by which code, and the customer is signed out", async () => {
  const assign = vi.spyOn(location, "assign").mockImplementation(() => {});
  const openWindow = vi.spyOn(window, "open").mockReturnValue(null);
  await open("add-on-services");
  const answer = bank.hold("GET cz/v1/redirection/DEMAT");
  await press("Click here to apply for Demat Account");
  await press("Proceed");
  await press("Cancel"); // before the bank has answered
  answer();
  await press("Click here to apply for locker"); // which was meant
  await press("Proceed");
  await waitFor(() => expect(openWindow).toHaveBeenCalledOnce());
  const { pathname, searchParams } = new URL(`${openWindow.mock.lastCall![0]}`);
  expect(pathname).toBe("/sandbox/portal/NEW_BUSINESS");
  expect(Object.fromEntries(searchParams)).toMatchObject({
    custid: "000412",
    leadtype: "LOCKER",
    code: expect.stringMatching(/^\d{16}$/),
  });
  await waitFor(() => expect(assign).toHaveBeenCalled());
  expect(bank.calls.at(-1)!.address).toBe("DELETE session");
});

test("who comes for an education loan finds that before the other services", async () => {
  await open("add-on-services", { params: { jsonData: { name: "apply-education-loan" } } });
  const [first] = await screen.findAllByRole("button", { name: /^Click here/ });
  expect(first).toHaveAccessibleName("Click here to Apply for Education Loan");
});

test("the question before a partner's page is called what it is about", async () => {
  await open("card-tokenisation");
  await press("Click here for Card Tokenization");
  expect(await screen.findByRole("dialog", { name: "Card Tokenization" })).toBeVisible();
});

test("a portal within the page goes on once its own page is ready, and only then", async () => {
  await open("ss-yojana");
  await waitFor(() => expect(posted).toHaveLength(1));
  const [first] = posted.splice(0);
  expect(first).toMatchObject({ action: "/sandbox/portal/OMNI", fields: { request: expect.stringContaining("SSY") } });

  const frame = screen.getByTitle<HTMLIFrameElement>("Sukanya Samriddhi Yojana (SSY)");
  const say = (source: Window | null, data: unknown, origin = location.origin) =>
    fireEvent(window, new MessageEvent("message", { source, data, origin }));
  const ready = JSON.stringify({ operation: "IFrameReady_easba", data: { msg: "a+b/c=&d" } });
  say(window, ready);
  say(frame.contentWindow, ready, "https://evil.example");
  say(frame.contentWindow, "not JSON");
  say(frame.contentWindow, { operation: "IFrameReady_easba" });
  say(frame.contentWindow, ready);
  say(frame.contentWindow, ready); // while the bank still prepares what follows
  await waitFor(() => expect(posted).toHaveLength(1));
  expect(posted[0]!.fields.encrdataRes).toBe("<request>a+b/c=&d</request>");
  expect(bank.calls.filter(({ address }) => address.includes("easba/redirect"))).toHaveLength(1);
  expect(screen.queryByRole("alert")).toBeNull();

  bank.fail("POST cz/v1/easba/redirect");
  say(frame.contentWindow, ready, new URL(location.href).origin);
  await press("Try again");
  await waitFor(() => expect(posted[1]?.action).toBe("/sandbox/portal/OMNI"));
  expect(screen.getByTitle("Sukanya Samriddhi Yojana (SSY)")).toBeVisible();
});

test("a portal for which the bank has no address isn't offered again", async () => {
  tell("GET configurations/base/ExtSystemsConfig/properties/PERN_CZ_OMNI_URL", () => ({ configResponseList: [] }));
  await open("ss-yojana");
  expect(await screen.findByText(/^This page isn't available right now/)).toBeVisible();
  expect(screen.queryByRole("button", { name: "Try again" })).toBeNull();
});

test("staff close Brimdigital to a user, who can't sign in by it then", async () => {
  const signIn = () =>
    bank.fetch(
      new Request("http://bank/pern/j_security_check", {
        method: "POST",
        headers: { usertype: "brimdigital" },
        body: new URLSearchParams({ j_username: "maker", j_password: "Sandbox@1" }),
      }),
    );
  expect((await signIn()).status).toBe(200);
  await open("brimdigital-status", { as: "adminmaker" });
  await enter("Username", "maker ");
  await press("Search");
  expect(await screen.findByText("Active")).toBeVisible();
  cleanup();
  await open("update-brimdigital", { as: "adminmaker" });
  await enter("Username", "maker ");
  await choose("Brimdigital Status", "Pause");
  await press("Submit");
  expect(await screen.findByText("Active")).toBeVisible();
  await press("Confirm");
  await screen.findByRole("button", { name: "Go To Dashboard" });
  await openNewestRequest("adminapprover");
  expect(await screen.findByText("Pause")).toBeVisible();
  await press("Approve");
  await waitFor(async () => expect((await signIn()).status).toBe(401));
});

test("staff who aren't told whether companies can sign in by Brimdigital have to choose before anything is sent", async () => {
  for (const _ of ["the page", "its form"]) bank.fail("GET cz/v1/brimdigital/getGlobalStatus");
  await open("global-config", { as: "adminmaker" });
  await press("Edit");
  await press("Submit");
  expect(await screen.findByText("Please select Enable/Disable")).toBeVisible();
});
