import { day } from "@sandbox/data/dates";
import { messageOf, messages, sideOf } from "@sandbox/data/mails";
import { users } from "@sandbox/data/users";
import { act, cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, onTestFinished, test, vi } from "vitest";
import { messages as said } from "@/base-models/messages";
import { fetchMails } from "@/records/mails";
import { bank } from "@/test/bank";
import { back, choose, enter, open, pick, press, tick } from "@/test/open";

const named = (name: string) => users.find(({ userName }) => userName === name)!;

/** Another person opens a screen, or the same one later. */
const reopen = async (name: string, as?: string) => {
  cleanup();
  await open(name, { as });
};
const row = async (name: string | RegExp) => (await screen.findByRole("button", { name })).closest("tr")!;
/** What each call changed: pictures are read by the same address, but change nothing. */
const changes = () =>
  bank
    .sent("POST batch")
    .map((body) => [...String(body).matchAll(/^\{.*\}$/gm)].map(([part]) => JSON.parse(part)))
    .filter((parts) => parts.length);

test("a customer writes with a file, the staff read and answer, and the answer waits unread", async () => {
  await open("mailbox-base");
  await press("Compose Mail");
  await choose("Category", "Cards");
  await enter("Message", "My card doesn't work. Write to <asha@example.com>.");
  await userEvent.upload(await screen.findByLabelText("Attach File"), new File(["scan"], "card.pdf"));
  await press("Send");
  expect(await screen.findByText(/Please note the reference number as \d+/)).toBeVisible();
  expect(bank.sent("POST mailbox/mails")).toEqual([
    expect.objectContaining({ subjectId: "CRD", party: { value: "000412" }, contentDTO: [expect.objectContaining({ title: "card.pdf" })] }),
  ]);
  await press("Ok");
  await pick("Sent Mail");
  expect(within(await row("Cards")).getByText("SERVICE DESK")).toBeVisible();

  await reopen("message-base", "adminmaker");
  await press("Cards");
  expect(await screen.findByText("My card doesn't work. Write to <asha@example.com>.")).toBeVisible();
  expect(screen.getByText("Asha Verma")).toBeVisible();
  expect(screen.getByRole("button", { name: "card.pdf" })).toBeVisible();
  await press("Reply");
  await press("Send");
  expect(await screen.findByText("Cannot send an empty mail")).toBeVisible();
  await enter("Message", "Please try again.");
  await press("Send");
  expect(await screen.findByText("Message Sent")).toBeVisible();
  const reply = bank.calls.find(({ address }) => address.endsWith("/replyMail"))!.body;
  expect(reply).toMatchObject({ subject: "Re :Cards", linkedParent: { subject: "Cards" } });
  expect(reply).not.toHaveProperty("party");

  await reopen("message-base");
  expect(await screen.findByRole("tab", { name: "Mails (2)" })).toBeVisible();
  await press("Re :Cards");
  expect(await screen.findByText("Please try again.")).toBeVisible();
  expect(screen.getByRole("blockquote")).toHaveTextContent("My card doesn't work.");
  await press("Reply");
  await enter("Message", "It works now.");
  await press("Send");
  expect(await screen.findByText("Message Sent")).toBeVisible();
  expect(bank.calls.findLast(({ address }) => address.endsWith("/replyMail"))!.body).toMatchObject({ party: { value: "000412" } });
});

test("Back from what says that a mail has gone leads to the mailbox, and no further where the browser takes its time", async () => {
  const dashboard = await open("profile");
  await act(() => dashboard.loadComponent("mailbox-base"));
  await press("Compose Mail");
  await choose("Category", "Cards");
  await enter("Message", "My card doesn't work.");
  await press("Send");
  await screen.findByRole("dialog", { name: "Message Sent" });
  const go = history.go.bind(history);
  const slowly = vi.spyOn(history, "go").mockImplementation((steps) => void setTimeout(go, 50, steps));
  onTestFinished(() => slowly.mockRestore());
  act(() => history.back());
  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
  await new Promise((resolve) => setTimeout(resolve, 200)); // for steps too many
  expect(screen.getByRole("heading", { level: 1 })).toHaveTextContent("Mailbox");
});

test("what arrives meanwhile is there and counted after a refresh, and a page from the bank is shown as one", async () => {
  await open("message-base");
  expect(await screen.findByRole("tab", { name: "Mails (1)" })).toBeVisible();
  const sides = [sideOf(named("adminmaker"), "F", "SERVICE DESK"), sideOf(named("retail"), "T")];
  const messageBody = "<p>Your new <b>card</b></p>";
  messages.unshift(messageOf({ messageType: "M", subject: "New card", messageBody, messageUserMappings: sides }));
  await press("Refresh");
  expect(await screen.findByRole("tab", { name: "Mails (2)" })).toBeVisible();
  await press("New card");
  expect(await screen.findByText("card", { selector: "b" })).toBeVisible();
});

test("mails are deleted into their folder, brought back, and deleted for good", async () => {
  await open("message-base");
  await tick("Select Your home loan");
  await press("Delete");
  await press("Confirm");
  await waitFor(() => expect(screen.queryByRole("button", { name: "Your home loan" })).toBeNull());
  await pick("Deleted Mail");
  await tick("Select Your home loan");
  await press("Restore");
  await waitFor(() => expect(screen.queryByRole("button", { name: "Your home loan" })).toBeNull());
  await press("Holidays");
  await press("Delete");
  await press("Confirm");
  expect(await screen.findByText("No item in Deleted Mail")).toBeVisible();
  expect(changes().map(([change]) => change.messageUserMappings[0])).toEqual([
    { status: "R", deleteStatus: true },
    { status: "R", deleteStatus: false },
    { status: "PD", deleteStatus: true },
  ]);
});

test("what is ticked while the list is read anew stays ticked, for all to see, and alone is deleted", async () => {
  await open("message-base");
  await screen.findByRole("button", { name: "Your home loan" });
  const release = bank.hold("GET mailbox/mails");
  await press("Refresh");
  await waitFor(() => expect(screen.getByRole("table")).toHaveAttribute("aria-busy", "true"));
  await tick("Select Your home loan");
  release();
  await waitFor(() => expect(screen.getByRole("table")).toHaveAttribute("aria-busy", "false"));
  expect(screen.getByRole("checkbox", { name: "Select Your home loan" })).toBeChecked();
  await press("Delete");
  await press("Confirm");
  await waitFor(() => expect(changes()).toHaveLength(1));
  expect(changes()[0]).toHaveLength(1);
});

test("any number of alerts is marked read in one call, and a page is found again after an alert", async () => {
  const alert = { messageType: "A" as const, subject: "Salary credited", messageBody: "Your salary was credited to your account." };
  for (let count = 0; count < 500; count++)
    messages.push(messageOf({ ...alert, messageUserMappings: [sideOf(named("retail"), "T")] }, day(-100)));
  const dashboard = await open("alert-list");
  await press("Next page");
  await press("Next page");
  const [last] = (await screen.findAllByRole("button", { name: "Salary credited" })).slice(-1);
  await userEvent.click(last!);
  expect(await screen.findByText(/was credited to your account/)).toBeVisible();
  await back();
  expect(await screen.findByText("21–30 of 523")).toBeVisible();
  await tick("Select all");
  await press("Mark as Read");
  await waitFor(() => expect(changes()).toHaveLength(2));
  const [one, all] = changes();
  expect([one!.length, all!.length]).toEqual([1, 523]);
  await waitFor(() => expect(screen.queryByText("New:")).toBeNull());
  expect(dashboard.headerName).toBe("Alerts");
});

test("what is deleted while it is still being marked read doesn't come back, and lies in its folder for whoever looks there meanwhile", async () => {
  await open("message-base");
  await screen.findByRole("button", { name: "Your home loan" });
  const release = bank.hold("POST batch");
  await press("Re :Card not accepted abroad");
  await screen.findByText(/We have allowed your card abroad/);
  await press("Delete");
  await press("Confirm");
  await fetchMails("inbox"); // what was sent before has arrived
  await back();
  await pick("Deleted Mail");
  await fetchMails("inbox");
  release();
  expect(await screen.findByRole("button", { name: "Re :Card not accepted abroad" })).toBeVisible();
});

test("what was deleted elsewhere meanwhile goes from the list once the bank has said so", async () => {
  messages.unshift(messageOf({ messageType: "A", subject: "Late", messageBody: "", messageUserMappings: [sideOf(named("retail"), "T")] }));
  await open("alert-list");
  await tick("Select Late");
  messages.shift();
  await press("Delete");
  await press("Confirm");
  await waitFor(() => expect(screen.queryByRole("button", { name: "Late" })).toBeNull());
  expect(screen.queryByRole("dialog", { name: "Confirmation" })).toBeNull();
  expect(said).toHaveLength(1);
});

test("a message that the bank refuses to delete stays open, with the reason", async () => {
  messages.unshift(messageOf({ messageType: "A", subject: "Late", messageBody: "", messageUserMappings: [sideOf(named("retail"), "T")] }));
  await open("alert-list");
  await press("Late");
  messages.shift();
  await press("Delete");
  await press("Confirm");
  await waitFor(() => expect(said).toHaveLength(1));
  expect(screen.getByRole("heading", { name: "Late" })).toBeVisible();
  await back();
  expect(await screen.findByRole("table")).not.toHaveTextContent("Late");
});

test("a notification counts as unread until it is opened, and is removed for good", async () => {
  await open("notification-list");
  const holder = Object.assign(document.createElement("div"), { id: "mailbox-holder" });
  document.body.append(holder);
  const totals: number[] = [];
  holder.addEventListener("notificationUpdated", (event) => totals.push((event as CustomEvent<number>).detail));
  await press("New opening hours");
  expect(await screen.findByText(/open until five/)).toBeVisible();
  await waitFor(() => expect(totals).toEqual([5]));
  bank.fail("GET mailbox/count"); // for the deletion
  bank.fail("GET mailbox/count"); // for the list
  await press("Delete");
  await press("Confirm");
  expect(await screen.findByRole("button", { name: "Keep your password to yourself" })).toBeVisible();
  expect(screen.queryByRole("button", { name: "New opening hours" })).toBeNull();
  expect(said).toEqual([]); // it was deleted
  expect(changes()[1]).toEqual([{ status: "D", mapId: "2.0" }]);
});
