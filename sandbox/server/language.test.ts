/*
 * Checks the Arabic of the bank's answers. It calls `inLanguage` on hand-made responses, then
 * signs in and reads securities through a bank from `createBank`, where the `Accept-Language`
 * header asks for Arabic.
 */
import { expect, test } from "vitest";
import { createBank } from "../bank";
import { inLanguage } from "./language";

test("the bank has Arabic for its own words, around values and in a batch, not for codes and what customers write", async () => {
  const part = { message: { code: "PERN_COM_0001", detail: "The most is INR 500." }, status: "Active" };
  const answer = { description: "Home Loan instalment", accountNickname: "Groceries", responseText: JSON.stringify(part) };
  const said = await (await inLanguage("ar", Response.json(answer))).json();
  // "Home Loan instalment" fits a sentence with one value, and that value is translated as well
  // before the marks U+2068 and U+2069 isolate its direction. The nickname has the word for
  // groceries, but its key isn't among those that hold the bank's words, so it stays.
  expect(said).toMatchObject({ description: "قسط \u2068قرض عقاري\u2069", accountNickname: "Groceries" });
  expect(JSON.parse(said.responseText)).toEqual({ ...part, message: { ...part.message, detail: "الحد الأقصى \u2068INR 500\u2069." } });
  expect(await (await inLanguage("en-us", Response.json(answer))).json()).toEqual(answer);
  const both = await (await inLanguage("ar", Response.json({ name: "Hotlist Debit Card, Replace Debit Card" }))).json();
  expect(both.name).toBe("حظر بطاقة الخصم نهائيًا، استبدال بطاقة الخصم");
  // A group of staff keeps the name that it was given, but its customers read who has written to them.
  const group = { name: "SERVICE DESK", userGroupName: "SERVICE DESK" };
  // `name` is translated by its text alone, which has no entry here. Other keys are looked up
  // together with their value, here as `userGroupName: SERVICE DESK`.
  expect(await (await inLanguage("ar", Response.json(group))).json()).toEqual({ name: "SERVICE DESK", userGroupName: "مكتب الخدمة" });
  const deposit = await (await inLanguage("ar", Response.json({ description: "Top up of Term Deposit xxxxxxxx6338" }))).json();
  // The number is one run from left to right, whatever stands around it.
  expect(deposit.description).toBe("إضافة مبلغ إلى \u2068\u2068وديعة لأجل\u2069 \u2066xxxxxxxx\u20686338\u2069\u2069\u2069");
});

test("who can't sign in is told why in his language", async () => {
  const body = new URLSearchParams({ j_username: "retail", j_password: "wrong" });
  const answer = await createBank().browser()("/pern/j_security_check", { method: "POST", body, headers: { "Accept-Language": "ar" } });
  // Only the beginning is compared, since the English sentence goes on with the number of attempts
  // left.
  expect((await answer.json()).message.detail).toMatch(/^اسم المستخدم أو كلمة المرور غير صحيح/);
});

test("how securities stand, and which way they went, is told in the reader's language", async () => {
  const ask = createBank().browser("retail");
  const read = async (what: string) =>
    (await ask(`/pern/cz/v1/accounts/demat/10455821/${what}`, { headers: { "Accept-Language": "ar" } })).json();
  expect((await read("holdings")).freeBalance[0]).toMatchObject({ scripType: "الأسهم", statusDescription: "حر" });
  // The list must have exactly these two entries in this order: a debit, then a credit.
  expect((await read("bill")).bill.transactions).toMatchObject([{ direction: "خصم" }, { direction: "إيداع" }]);
});
