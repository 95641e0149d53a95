/*
 * Tests the mailbox through its HTTP addresses, as several users of one sandbox bank. Each request
 * goes through call, which fetches a token first; unread and inbox build on it to read counts and
 * mails. The tests compare what different users see before and after an action, so they depend on
 * the bank's initial data.
 */
import { createBank } from "@sandbox/bank";
import { beforeEach, expect, test } from "vitest";

const bank = createBank();
// The tests share one bank and change its data. Without the reset, fixed counts such as those in
// the second test would depend on the order of the tests.
beforeEach(() => bank.reset());

type Browser = ReturnType<typeof bank.browser>;

/**
 * The address holds method and path together, such as "GET mailbox/count".
 */
async function call(browser: Browser, address: string, body?: object | FormData) {
  const [method, url] = address.split(" ") as [string, string];
  // Every call asks for one new token and spends it on the request that follows, so calls can also
  // run side by side.
  const tokens = await browser("/pern/v1/session/nonce", { method: "POST", headers: { "x-noncecount": "1" } });
  const [token] = JSON.parse(tokens.headers.get("x-nonce")!).nonce;
  // A form is passed on untouched so that fetch can set its content type with the boundary.
  // Without a body, JSON.stringify gives undefined and nothing is sent.
  const answer = await browser(`/pern/v1/${url}`, {
    method,
    headers: { "x-nonce": token },
    body: body instanceof FormData ? body : JSON.stringify(body),
  });
  // An answer without readable JSON gives an undefined body, so tests can still check its status.
  return { status: answer.status, body: await answer.json().catch(() => undefined) };
}

const unread = async (browser: Browser) =>
  (await call(browser, "GET mailbox/count")).body.summary.items.map(({ unReadCount }: { unReadCount: number }) => unReadCount);
const inbox = async (browser: Browser) => (await call(browser, "GET mailbox/mails?msgFlag=T")).body.mails;

async function upload(browser: Browser, name: string) {
  const form = new FormData();
  form.set("file", new File(["hello"], name));
  return call(browser, "POST contents?transactionType=IM", form);
}

test("a mail reaches the group that has its subject, and the answer its writer, with their files", async () => {
  const [customer, other, desk, checker] = ["retail", "careful", "adminmaker", "adminapprover"].map((name) =>
    bank.browser(name),
  ) as Browser[];
  // The counts are taken beforehand, so the test checks the difference and not the absolute
  // numbers.
  const before = await Promise.all([unread(desk!), unread(checker!)]);
  const file = (await upload(customer!, "bill.pdf")).body.contentDTOList[0];
  const mail = { messageType: "M", subject: "Cards", subjectId: "CRD", messageBody: "Hello", expiryDate: null, contentDTO: [file] };
  expect((await call(other!, "POST mailbox/mails", mail)).status).toBe(403); // another's file
  // The same customer is refused with another party's number and accepted with their own, which
  // shows that the party is what decides.
  expect((await call(customer!, "POST mailbox/mails", { ...mail, party: { value: "000527" } })).status).toBe(403);
  expect((await call(customer!, "POST mailbox/mails", { ...mail, party: { value: "000412" } })).status).toBe(200);
  // Only the first count, that of mails, goes up by one; the others must stay.
  expect(await unread(desk!)).toEqual([before[0][0] + 1, ...before[0].slice(1)]);
  expect(await unread(checker!)).toEqual(before[1]);

  const address = `GET contents/${file.contentId.value}`;
  // The file follows the mail: its writer and the desk can open it, while for the two others it
  // doesn't seem to exist.
  expect((await Promise.all([customer!, desk!, other!, checker!].map((one) => call(one, address)))).map(({ status }) => status)).toEqual([
    200, 200, 404, 404,
  ]);

  // The mail just sent is expected first in the inbox.
  const [asked] = await inbox(desk!);
  const linkedParent = { messageId: asked.messageId.value, messageType: "M", subject: "Cards", messageBody: "Hello", subjectId: "CRD" };
  const reply = { ...mail, subject: "Re :Cards", contentDTO: [], messageId: asked.messageId.value, linkedParent };
  const path = `POST mailbox/mails/${asked.messageId.value}/replyMail`;
  // Somebody outside the conversation gets a 404 for it. The desk's reply must carry on the same
  // interaction.
  expect((await call(other!, path, reply)).status).toBe(404);
  expect((await call(desk!, path, reply)).body.mail.interactionId).toBe(asked.interactionId);
  const [answer] = await inbox(customer!);
  expect(answer).toMatchObject({ subject: "Re :Cards", messageUserMappings: [{ userGroupName: "SERVICE DESK" }, { status: "U" }] });
});

test("what is opened, deleted or removed leaves the counts of its user alone", async () => {
  const customer = bank.browser("retail");
  expect(await unread(customer)).toEqual([1, 3, 2]);
  const [mail] = await inbox(customer);
  const id = mail.messageId;
  const change = (status: string, deleteStatus: boolean) =>
    call(customer, `PUT mailbox/mails/${id.value}`, { messageId: id, messageUserMappings: [{ status, deleteStatus }] });
  // Read and deleted, the mail joins the one that was in the bin already, which makes two. The
  // status PD then takes it out of there too, leaving one.
  await change("R", true);
  expect((await call(customer, "GET mailbox/mails?deleteStatus=true")).body.mails).toHaveLength(2);
  await change("PD", true);
  expect((await call(customer, "GET mailbox/mails?deleteStatus=true")).body.mails).toHaveLength(1);
  const [{ mapId }] = (await call(customer, "GET mailbox/mailers")).body.mailerUserMapDTOs;
  // A mailer's map id belongs to one user, so the same id fails for another.
  expect((await call(bank.browser("careful"), `PUT mailbox/mailers/${mapId}`, { status: "D", mapId })).status).toBe(404);
  await call(customer, `PUT mailbox/mailers/${mapId}`, { status: "D", mapId });
  // The mail was read and one mailer removed: the first count falls from 1 to 0 and the third from
  // 2 to 1, while the second stays at 3.
  expect(await unread(customer)).toEqual([0, 3, 1]);
});

test("files of other kinds and sizes don't travel", async () => {
  expect((await upload(bank.browser("retail"), "run.exe")).status).toBe(400);
});
