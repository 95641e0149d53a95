/*
 * Tests the mailbox from end to end by calling the bank as several users: mails and replies, read
 * and deleted messages, mailers and banners, attachments and alerts. The helpers unread, inbox and
 * upload wrap the calls that the tests share. Each test starts from reset sample data, so the
 * fixed counts and ids hold only until a test changes something. Many checks compare a state
 * before and after an action, so the order of calls within a test matters.
 */
import { createBank } from "@sandbox/bank";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { accounts, deposit } from "../data/accounts";
import { inr } from "../data/amounts";
import { later } from "../data/dates";
import { ledger, openAccount } from "../data/ledger";
import { messages } from "../data/mails";
import { parties } from "../data/parties";
import { today } from "../server/clock";

const bank = createBank();
const { caller } = bank;
beforeEach(() => bank.reset());
// Runs after failed tests too, so a faked date can't leak into the next test.
afterEach(() => void vi.useRealTimers());

type Caller = ReturnType<typeof caller>;

/**
 * Gives the unread counts in the order in which the summary lists them: mails (M), alerts (A),
 * mailers (B). A result of [1, 3, 2] means one mail, three alerts and two mailers.
 */
const unread = async (call: Caller) =>
  (await call("GET mailbox/count")).body.summary.items.map(({ unReadCount }: { unReadCount: number }) => unReadCount);
const inbox = async (call: Caller) => (await call("GET mailbox/mails?msgFlag=T")).body.mails;

/**
 * The content is the same for each upload, so only the file's name can decide whether it is
 * accepted.
 */
async function upload(call: Caller, name: string) {
  const form = new FormData();
  form.set("file", new File(["hello"], name));
  return call("POST contents?transactionType=IM", form);
}

test("a mail with a file reaches the staff group for its subject, and the reply reaches the customer", async () => {
  const [customer, other, desk, checker] = ["retail", "careful", "adminmaker", "adminapprover"].map((name) => caller(name)) as Caller[];
  // Counts are taken first and compared later, so the test doesn't depend on how many messages the
  // sample data holds.
  const before = await Promise.all([unread(desk!), unread(checker!)]);
  const file = (await upload(customer!, "bill.pdf")).body.contentDTOList[0];
  const mail = { messageType: "M", subject: "Cards", subjectId: "CRD", messageBody: "Hello", expiryDate: null, contentDTO: [file] };
  expect((await other!("POST mailbox/mails", mail)).status).toBe(403); // another customer's file
  // The file is the customer's own here, so it is the foreign party number that gets the mail
  // refused.
  expect((await customer!("POST mailbox/mails", { ...mail, party: { value: "000527" } })).status).toBe(403);
  const { interactionId } = (await customer!("POST mailbox/mails", { ...mail, party: { value: "000412" } })).body.mail;
  // Only the first count, that of mails, goes up by one for the desk. The alerts and mailers stay
  // as they were.
  expect(await unread(desk!)).toEqual([before[0][0] + 1, ...before[0].slice(1)]);
  expect(await unread(checker!)).toEqual(before[1]);

  const address = `GET contents/${file.contentId.value}`;
  // The sender and the member of staff who received the mail can open the file. For the other two
  // users it is answered as if it didn't exist: 404 rather than 403.
  expect((await Promise.all([customer!, desk!, other!, checker!].map((one) => one(address)))).map(({ status }) => status)).toEqual([
    200, 200, 404, 404,
  ]);

  // New messages are put at the front of the list, so the first one is the mail just sent.
  const [asked] = await inbox(desk!);
  const linkedParent = { messageId: asked.messageId.value, messageType: "M", subject: "Cards", messageBody: "Hello", subjectId: "CRD" };
  const reply = { ...mail, subject: "Re :Cards", contentDTO: [], messageId: asked.messageId.value, linkedParent };
  const path = `POST mailbox/mails/${asked.messageId.value}/replyMail`;
  // This customer has no part in the mail, so it isn't found among their received messages.
  expect((await other!(path, reply)).status).toBe(404);
  // A reply stays in the conversation of the mail that it answers, so both share one
  // interactionId.
  expect((await desk!(path, reply)).body.mail.interactionId).toBe(interactionId);
  const [answer] = await inbox(customer!);
  expect(answer).toMatchObject({
    subject: "Re :Cards",
    linkedParent: { subject: "Cards", messageBody: "Hello" },
    messageUserMappings: [{ userGroupName: "SERVICE DESK" }, { status: "U" }],
  });
});

test("a reply reaches the member of staff who wrote, even if others are responsible for the subject", async () => {
  const [customer, writer] = [caller("retail"), caller("adminbranch")];
  const mail = { messageType: "M", subject: "Cards", subjectId: "CRD", messageBody: "Your card is ready", expiryDate: null };
  await writer("POST mailbox/mails", { ...mail, party: { value: "000412" } });
  const [{ messageId }] = await inbox(customer);
  // The quoted text differs from the mail on purpose. The answer must still quote "Your card is
  // ready", which shows that the quote comes from the stored mail and not from the request.
  const linkedParent = { messageId: messageId.value, messageType: "M", subject: "Cards", messageBody: "Another text", subjectId: "CRD" };
  const reply = { ...mail, subject: "Re :Cards", messageBody: "Thank you", messageId: messageId.value, linkedParent };
  expect((await customer(`POST mailbox/mails/${messageId.value}/replyMail`, reply)).status).toBe(200);
  // The reply should be the newest mail both for the writer and for the staff who answer mails on
  // cards.
  const answers = (await Promise.all([writer, caller("adminmaker")].map(inbox))).map(([newest]) => newest);
  expect(answers).toMatchObject([
    { messageBody: "Thank you", linkedParent: { messageBody: "Your card is ready" } },
    { messageBody: "Thank you" },
  ]);
});

test("messages that are read or deleted no longer count as unread for their user", async () => {
  const customer = caller("retail");
  expect(await unread(customer)).toEqual([1, 3, 2]);
  const [mail] = await inbox(customer);
  const id = mail.messageId;
  // Changes only the caller's own side of the mail, as the server picks that side by user.
  const change = (status: string, deleteStatus: boolean) =>
    customer(`PUT mailbox/mails/${id.value}`, { messageId: id, messageUserMappings: [{ status, deleteStatus }] });
  // The mail moves to the deleted ones, where the sample data already has another, hence two.
  await change("R", true);
  expect((await customer("GET mailbox/mails?deleteStatus=true")).body.mails).toHaveLength(2);
  // With status PD the mail leaves the list of deleted mails as well, although deleteStatus is
  // still true.
  await change("PD", true);
  expect((await customer("GET mailbox/mails?deleteStatus=true")).body.mails).toHaveLength(1);
  const [{ mapId }] = (await customer("GET mailbox/mailers")).body.mailerUserMapDTOs;
  // Another user's mapId isn't among this user's mailers, so the change is refused and the mailer
  // below is still unread.
  expect((await caller("careful")(`PUT mailbox/mailers/${mapId}`, { status: "D", mapId })).status).toBe(404);
  await customer(`PUT mailbox/mailers/${mapId}`, { status: "D", mapId });
  // Compared with [1, 3, 2] at the start, one mail and one mailer are gone, while the alerts are
  // untouched.
  expect(await unread(customer)).toEqual([0, 3, 1]);
});

test("a mailer that a user has deleted stays deleted when another user is removed", async () => {
  const customer = caller("texan");
  // Reads mailers and alerts together, so one comparison shows whether removing the other user
  // disturbed either of them.
  const read = async () => [(await customer("GET mailbox/mailers")).body, (await customer("GET mailbox/alerts")).body];
  const [{ mapId }] = (await customer("GET mailbox/mailers")).body.mailerUserMapDTOs;
  await customer(`PUT mailbox/mailers/${mapId}`, { status: "D", mapId });
  const known = await read();
  expect((await caller("adminmaker")("DELETE users", { userIdList: ["saver"] })).status).toBeLessThan(300);
  expect(await read()).toEqual(known);
});

test("a corrected banner is shown again to users who had dismissed it", async () => {
  const banners = async () => (await caller("retail")("GET mailbox/mailers?isBanner=true")).body.mailerUserMapDTOs ?? [];
  const [{ mapId }] = await banners();
  await caller("retail")(`PUT mailbox/mailers/${mapId}`, { dismissed: "true" });
  // The three fields taken out aren't part of what the PUT accepts: the code travels as code, and
  // status and creationDate are set by the server.
  const { messageId, status, creationDate, ...kept } = (await caller("adminapprover")("GET mailers/1")).body.mailer;
  // Each change starts from the mailer as first read, so the second call also puts the old expiry
  // date back. Values in kept win over the empty users and parties.
  const change = (more: object) =>
    caller("adminapprover")("PUT mailers/1", { code: messageId.displayValue, users: [], parties: [], ...kept, ...more });
  // A new expiry date leaves the texts alone, so the banner stays dismissed. Only the corrected
  // text in the next call brings it back.
  expect((await change({ expiryDate: later(today(), { days: 3 }) })).status).toBe(200);
  expect(await banners()).toEqual([]);
  await change({ bannerBody: "Corrected" });
  expect(await banners()).toMatchObject([{ bannerBody: "Corrected" }]);
});

test("files of types that can't be attached are refused", async () => {
  expect((await upload(caller("retail"), "run.exe")).status).toBe(400);
});

test("customers are alerted of a returned cheque, a maturing deposit and a due instalment, each once", async () => {
  // Only Date is faked. Real timers keep running, so code that waits on them doesn't hang.
  vi.useFakeTimers({ now: new Date("2027-03-22T10:00"), toFake: ["Date"] });
  // The reset before each test ran with the real date. This one builds the sample data again for
  // the faked day.
  bank.reset();
  const alertsOf = async (call: Caller) =>
    (await call("GET mailbox/alerts")).body.alertDTOs.map(({ messageBody }: { messageBody: string }) => messageBody);
  const customer = caller("retail");
  const before = (await alertsOf(customer)).length;

  const [account] = accounts;
  const cheque = { accountId: account!.id, chequeNumber: "412110", chequeDate: today(), payeeName: "Nila Kapoor", micrCode: "641002003" };
  const submit = { ...cheque, amount: inr(90_000_000) };
  expect((await customer("POST cz/v1/cpps/cheques", submit)).status).toBe(201);
  const { id } = openAccount(
    deposit(parties.asha, "100130004129", "Term Deposit", 0, 0, 5, { maturityDate: later(today(), { days: 7 }) }),
    [50_000, "Deposit opened"],
  );
  // So far only the cheque has led to an alert. The one for the deposit follows once its
  // subscription is saved.
  expect(await alertsOf(customer)).toHaveLength(before + 1);
  const subscription = { alertId: "TD_MATURITY", description: "A deposit matures within a week", accountId: id, channels: ["ON_SCREEN"] };
  await customer("PUT alertSubscriptions/TD", { subscriptions: [subscription] });
  // The first read creates the deposit's alert. The second read must not create it again, which
  // the checks on order and total would reveal.
  await alertsOf(customer);
  expect((await alertsOf(customer)).slice(0, 2)).toEqual([
    "Your deposit xxxxxxxx4129 matures on 29 Mar 2027.",
    "Your cheque 412110 was returned.",
  ]);

  bank.moveOn(13);
  // Asking for the count also creates the alerts that are due, so the list read next must show
  // them once and not twice.
  await unread(customer);
  // There is also an alert for an insurance payment. Alerts of the same day can come in any order.
  expect((await alertsOf(customer)).slice(0, 3)).toEqual(
    expect.arrayContaining([
      "The installment for your loan xxxxxxxx4152 is due on 10 Apr 2027.",
      "The installment for your loan xxxxxxxx4151 is due on 10 Apr 2027.",
    ]),
  );
  // The five are the cheque, the deposit, two loan installments and the insurance payment.
  expect(await alertsOf(customer)).toHaveLength(before + 5);
});

test("the amounts in sample alerts match the account's statement", () => {
  // Turns each booking into text such as "2027-03-01 INR 1,00,000.00", with Indian digit grouping,
  // so it can be compared with the wording of the alerts.
  const booked = ledger
    .filter(({ key }) => key.accountId === "100100004121")
    .map(({ date, amount }) => `${date} INR ${amount.amount.toLocaleString("en-IN", { minimumFractionDigits: 2 })}`);
  const named = messages.flatMap(({ messageType, creationDate, messageBody }) => {
    // The pattern has to end in a digit, so a full stop after the amount isn't taken along: "INR
    // 1,500.00." gives "INR 1,500.00". Other message types and alerts without an amount end up as
    // an empty array and are skipped.
    const [amount] = (messageType === "A" && messageBody.match(/INR [\d,.]+\d/)) || [];
    return amount ? [`${creationDate} ${amount}`] : [];
  });
  // Without this check the next one would pass even if no alert named an amount, since any list
  // contains all of an empty one.
  expect(named.length).toBeGreaterThan(9);
  // The ledger may hold more bookings than the alerts mention, but not the other way round.
  expect(booked).toEqual(expect.arrayContaining(named));
});
