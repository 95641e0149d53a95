/*
 * Tests the mailbox screens against a test bank, from writing a mail to replying, restoring and
 * deleting. The tests act through the page as a user does, then check what it shows and which
 * requests the bank has received. Some change the shared messages array directly, which stands for
 * changes made elsewhere. Others hold back or fail a request, to fix the order or the outcome of
 * calls that overlap.
 */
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

/**
 * The assertion only satisfies the type: an unknown name still gives undefined.
 */
const named = (name: string) => users.find(({ userName }) => userName === name)!;

/** Closes the current screen and opens another one, as the given user or the usual one. */
const reopen = async (name: string, as?: string) => {
  // The old screen has to go first, or queries by role could find its elements too.
  cleanup();
  await open(name, { as });
};
/**
 * The button carries the message's subject. From there the search goes up to the table row, so
 * that the other cells can be checked.
 */
const row = async (name: string | RegExp) => (await screen.findByRole("button", { name })).closest("tr")!;
/** The changes in each batch request. Batches without any are left out, e.g. those that load pictures. */
const changes = () =>
  bank
    .sent("POST batch")
    .map((body) => [...String(body).matchAll(/^\{.*\}$/gm)].map(([part]) => JSON.parse(part)))
    .filter((parts) => parts.length);

test("a customer's mail with a file reaches the staff, and their reply appears as unread", async () => {
  await open("mailbox-base");
  await press("Compose Mail");
  await choose("Category", "Cards");
  await enter("Message", "My card doesn't work. Write to <asha@example.com>.");
  await userEvent.upload(await screen.findByLabelText("Attach File"), new File(["scan"], "card.pdf"));
  await press("Send");
  expect(await screen.findByText(/Please note the reference number as \d+/)).toBeVisible();
  // The customer was offered no field for the party, so it comes from the profile. The file
  // arrives as a content record titled with the file's name.
  expect(bank.sent("POST mailbox/mails")).toEqual([
    expect.objectContaining({ subjectId: "CRD", party: { value: "000412" }, contentDTO: [expect.objectContaining({ title: "card.pdf" })] }),
  ]);
  await press("Ok");
  await pick("Sent Mail");
  expect(within(await row("Cards")).getByText("SERVICE DESK")).toBeVisible();

  // The bank keeps the mail when the screen is closed, so the staff member now finds it.
  await reopen("message-base", "adminmaker");
  await press("Cards");
  expect(await screen.findByText("My card doesn't work. Write to <asha@example.com>.")).toBeVisible();
  expect(screen.getByText("Asha Verma")).toBeVisible();
  expect(screen.getByRole("button", { name: "card.pdf" })).toBeVisible();
  await press("Reply");
  // Nothing has been entered yet, so the form must refuse this and keep the reply open for the
  // next attempt.
  await press("Send");
  expect(await screen.findByText("Cannot send an empty mail")).toBeVisible();
  await enter("Message", "Please try again.");
  await press("Send");
  expect(await screen.findByText("Message Sent")).toBeVisible();
  // The address contains the id of the answered mail, so only its end can be compared.
  const reply = bank.calls.find(({ address }) => address.endsWith("/replyMail"))!.body;
  expect(reply).toMatchObject({ subject: "Re :Cards", linkedParent: { subject: "Cards" } });
  // Staff name no party in a reply. The customer's reply at the end of this test does.
  expect(reply).not.toHaveProperty("party");

  await reopen("message-base");
  // This customer starts with one unread mail, and the reply makes it two.
  expect(await screen.findByRole("tab", { name: "Mails (2)" })).toBeVisible();
  await press("Re :Cards");
  expect(await screen.findByText("Please try again.")).toBeVisible();
  expect(screen.getByRole("blockquote")).toHaveTextContent("My card doesn't work.");
  await press("Reply");
  await enter("Message", "It works now.");
  await press("Send");
  expect(await screen.findByText("Message Sent")).toBeVisible();
  // The staff's reply has an address with the same ending, so the last such call is the
  // customer's.
  expect(bank.calls.findLast(({ address }) => address.endsWith("/replyMail"))!.body).toMatchObject({ party: { value: "000412" } });
});

test("after a mail was sent, Back closes the notice and leads to the mailbox, but no further, even if the browser goes back slowly", async () => {
  // The profile lies before the mailbox in the history, so one step back too many would lead there
  // and change the heading checked at the end.
  const dashboard = await open("profile");
  await act(() => dashboard.loadComponent("mailbox-base"));
  await press("Compose Mail");
  await choose("Category", "Cards");
  await enter("Message", "My card doesn't work.");
  await press("Send");
  await screen.findByRole("dialog", { name: "Message Sent" });
  // Keeps the real function, bound to its object, because the mock calls it 50 ms later with the
  // same number of steps.
  const go = history.go.bind(history);
  const slowly = vi.spyOn(history, "go").mockImplementation((steps) => void setTimeout(go, 50, steps));
  onTestFinished(() => slowly.mockRestore());
  act(() => history.back());
  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
  await new Promise((resolve) => setTimeout(resolve, 200)); // enough for a surplus step back
  expect(screen.getByRole("heading", { level: 1 })).toHaveTextContent("Mailbox");
});

test("a refresh shows and counts new mails, and a mail in HTML appears formatted", async () => {
  await open("message-base");
  expect(await screen.findByRole("tab", { name: "Mails (1)" })).toBeVisible();
  // One side for the sender (F) and one for the recipient (T), as each has a status of its own.
  const sides = [sideOf(named("adminmaker"), "F", "SERVICE DESK"), sideOf(named("retail"), "T")];
  const messageBody = "<p>Your new <b>card</b></p>";
  // Added after the list was loaded, so only the refresh can bring it in.
  messages.unshift(messageOf({ messageType: "M", subject: "New card", messageBody, messageUserMappings: sides }));
  await press("Refresh");
  expect(await screen.findByRole("tab", { name: "Mails (2)" })).toBeVisible();
  await press("New card");
  // The selector finds the word only inside a real b element, so tags shown as plain text would
  // fail here.
  expect(await screen.findByText("card", { selector: "b" })).toBeVisible();
});

test("mails can be moved to the deleted ones, restored, and deleted permanently", async () => {
  await open("message-base");
  await tick("Select Your home loan");
  await press("Delete");
  await press("Confirm");
  await waitFor(() => expect(screen.queryByRole("button", { name: "Your home loan" })).toBeNull());
  await pick("Deleted Mail");
  await tick("Select Your home loan");
  await press("Restore");
  await waitFor(() => expect(screen.queryByRole("button", { name: "Your home loan" })).toBeNull());
  // This mail is already among the deleted ones, so deleting it from its own screen is permanent.
  await press("Holidays");
  await press("Delete");
  await press("Confirm");
  expect(await screen.findByText("No item in Deleted Mail")).toBeVisible();
  // The batches in their order: deletion from the inbox, restoring, permanent deletion. Opening
  // the mail in between adds no fourth one, as only unread mails are marked as read.
  expect(changes().map(([change]) => change.messageUserMappings[0])).toEqual([
    { status: "R", deleteStatus: true },
    { status: "R", deleteStatus: false },
    { status: "PD", deleteStatus: true },
  ]);
});

test("a mail that is ticked while the list reloads stays ticked, and only that one is deleted", async () => {
  await open("message-base");
  await screen.findByRole("button", { name: "Your home loan" });
  // While the answer is held back the table stays busy, which leaves time to tick a mail in the
  // middle of the reload.
  const release = bank.hold("GET mailbox/mails");
  await press("Refresh");
  await waitFor(() => expect(screen.getByRole("table")).toHaveAttribute("aria-busy", "true"));
  await tick("Select Your home loan");
  release();
  await waitFor(() => expect(screen.getByRole("table")).toHaveAttribute("aria-busy", "false"));
  // The reload brings new message objects, and the tick has to carry over to them.
  expect(screen.getByRole("checkbox", { name: "Select Your home loan" })).toBeChecked();
  await press("Delete");
  await press("Confirm");
  await waitFor(() => expect(changes()).toHaveLength(1));
  // One part in the batch means that no other mail was deleted along with the ticked one.
  expect(changes()[0]).toHaveLength(1);
});

test("any number of alerts is marked as read by one request, and going back from an alert leads to the same page of the list", async () => {
  const alert = { messageType: "A" as const, subject: "Salary credited", messageBody: "Your salary was credited to your account." };
  // These 500 join the 23 alerts that the user already has, which gives the total of 523 below.
  for (let count = 0; count < 500; count++)
    messages.push(messageOf({ ...alert, messageUserMappings: [sideOf(named("retail"), "T")] }, day(-100)));
  const dashboard = await open("alert-list");
  await press("Next page");
  await press("Next page");
  // The last alert on the third page.
  const [last] = (await screen.findAllByRole("button", { name: "Salary credited" })).slice(-1);
  await userEvent.click(last!);
  expect(await screen.findByText(/was credited to your account/)).toBeVisible();
  await back();
  // With ten alerts to a page, two steps on from 1–10 lead to 21–30. A list that started afresh
  // would show 1–10.
  expect(await screen.findByText("21–30 of 523")).toBeVisible();
  await tick("Select all");
  await press("Mark as Read");
  await waitFor(() => expect(changes()).toHaveLength(2));
  const [one, all] = changes();
  // Opening the alert sent the first batch with one change. "Select all" reaches beyond the
  // visible page, so the second has a change for each of the 523 alerts.
  expect([one!.length, all!.length]).toEqual([1, 523]);
  await waitFor(() => expect(screen.queryByText("New:")).toBeNull());
  // The list stands alone here, so it sets the heading itself.
  expect(dashboard.headerName).toBe("Alerts");
});

test("a mail that is deleted while it's being marked as read stays deleted, and appears in Deleted Mail even if that is opened at once", async () => {
  await open("message-base");
  await screen.findByRole("button", { name: "Your home loan" });
  // Opening the unread mail marks it as read by such a batch. Holding it back lets the user delete
  // the mail before that is answered.
  const release = bank.hold("POST batch");
  await press("Re :Card not accepted abroad");
  await screen.findByText(/We have allowed your card abroad/);
  await press("Delete");
  await press("Confirm");
  await fetchMails("inbox"); // by now, earlier requests have arrived
  await back();
  await pick("Deleted Mail");
  await fetchMails("inbox");
  // Released only after the folder was opened: a list that didn't wait for the deletion would lack
  // the mail.
  release();
  expect(await screen.findByRole("button", { name: "Re :Card not accepted abroad" })).toBeVisible();
});

test("an alert that was deleted elsewhere disappears from the list after the bank has refused to delete it", async () => {
  messages.unshift(messageOf({ messageType: "A", subject: "Late", messageBody: "", messageUserMappings: [sideOf(named("retail"), "T")] }));
  await open("alert-list");
  await tick("Select Late");
  // The bank no longer has the alert, though the list still shows it, so the deletion is refused.
  messages.shift();
  await press("Delete");
  await press("Confirm");
  await waitFor(() => expect(screen.queryByRole("button", { name: "Late" })).toBeNull());
  expect(screen.queryByRole("dialog", { name: "Confirmation" })).toBeNull();
  // The user is told the reason once, although the list reloads afterwards.
  expect(said).toHaveLength(1);
});

test("a message that the bank refuses to delete stays open, with the reason", async () => {
  messages.unshift(messageOf({ messageType: "A", subject: "Late", messageBody: "", messageUserMappings: [sideOf(named("retail"), "T")] }));
  await open("alert-list");
  await press("Late");
  // Here the alert vanishes while its own screen is open, not while it is ticked in the list.
  messages.shift();
  await press("Delete");
  await press("Confirm");
  await waitFor(() => expect(said).toHaveLength(1));
  expect(screen.getByRole("heading", { name: "Late" })).toBeVisible();
  await back();
  // Going back shows a list without the alert, even though the deletion was refused.
  expect(await screen.findByRole("table")).not.toHaveTextContent("Late");
});

test("a notification counts as unread until it is opened, and is removed for good", async () => {
  await open("notification-list");
  // The new total of unread messages is announced by an event on the element with this id, so the
  // test provides one and records what arrives.
  const holder = Object.assign(document.createElement("div"), { id: "mailbox-holder" });
  document.body.append(holder);
  const totals: number[] = [];
  holder.addEventListener("notificationUpdated", (event) => totals.push((event as CustomEvent<number>).detail));
  await press("New opening hours");
  expect(await screen.findByText(/open until five/)).toBeVisible();
  await waitFor(() => expect(totals).toEqual([5]));
  bank.fail("GET mailbox/count"); // the count after the deletion
  bank.fail("GET mailbox/count"); // the count when the list reloads
  await press("Delete");
  await press("Confirm");
  expect(await screen.findByRole("button", { name: "Keep your password to yourself" })).toBeVisible();
  expect(screen.queryByRole("button", { name: "New opening hours" })).toBeNull();
  expect(said).toEqual([]); // the deletion succeeded, so the failed counts aren't mentioned
  // The first batch came from opening the notification, so the deletion is the second.
  expect(changes()[1]).toEqual([{ status: "D", mapId: "2.0" }]);
});
