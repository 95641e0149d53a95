/*
 * Tests how customers choose what they pay from or to: which accounts are offered, which one is
 * chosen for them, and what happens if a list is late, fails or comes back without the chosen
 * account. Most tests render a field in a form, act as a user would and then look at the
 * observable behind the field, the spies and the simulated bank. The customer must be signed in
 * and the bank's answers changed, held back or made to fail before the field is rendered, as the
 * field reads its lists at once.
 */
import { cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable, observableRef } from "mobx";
import { observer } from "mobx-react-lite";
import { expect, test, vi } from "vitest";
import type { Account, SourceKind } from "@/records/accounts";
import { bank, signIn, tell } from "@/test/bank";
import { requiredOf } from "@/test/contract";
import { choose, pick, press } from "@/test/open";
import { show } from "@/test/show";
import { field } from "../fields/field";
import { FormPage } from "../forms/form-page";
import { AccountInput, type AccountInputProps, AccountsArea } from "./account-input";
import { accountOptions } from "./account-options";
import { AccountSelect } from "./account-select";
import { InternalAccountInput } from "./internal-account-input";
import { PaymentSource } from "./payment-source";

// Vitest moves this call above the imports, so the input under test already gets the shorter
// patience. The rest of the module stays real.
vi.mock("@/base-models/calls/unless-late", async (load) => ({ ...(await load<object>()), patience: 500 })); // lists are late sooner

/**
 * Looked up anew at each use, and it throws if there are two such fields. A test that renders a
 * second form must therefore remove the first one.
 */
const select = () => screen.getByRole<HTMLInputElement>("combobox", { name: "Select Account" });
/**
 * The parts of an option are joined without spaces, as in "xx1201Rent", which is why the patterns
 * below have no gaps between number, balance and name.
 */
const options = () => screen.getAllByRole("option").map(({ textContent }) => textContent);

/** Shows the input in a form of its own, for a customer who may have chosen an account before. */
function open(props: Partial<AccountInputProps<Account>> = {}, before: Account | null = null) {
  // Signing in comes first because the field reads its list as soon as it's shown.
  signIn("retail");
  const vm = observable({ account: before }, { account: observableRef });
  const onSubmit = vi.fn();
  const changed = vi.fn();
  show(
    <FormPage onSubmit={onSubmit}>
      <AccountInput required {...props} {...field(vm, "account", changed)} />
    </FormPage>,
  );
  return { vm, onSubmit, changed };
}

test("accounts are listed by number, nickname and balance, and the value is the whole record", async () => {
  // Without "none", a required field would take the first account by itself, and the empty form
  // couldn't be refused.
  const { vm, onSubmit } = open({ taskCode: "CH_N_CIN", preselected: "none" });
  await press("Submit");
  await waitFor(() => expect(select()).toBeInvalid());
  await userEvent.click(select());
  await screen.findByText("Household, Savings Account");
  expect(options()).toEqual([
    expect.stringMatching(/^xxxxxxxx4121₹ [\d,]+\.\d\dHousehold, Savings Account$/),
    expect.stringMatching(/^xxxxxxxx4122₹ [\d,]+\.\d\dSalary Account$/),
  ]);
  await userEvent.click(screen.getAllByRole("option")[0]!);
  expect(select()).toHaveValue("xxxxxxxx4121 - Household");
  expect(select()).toHaveAccessibleDescription(/^Balance : ₹\s[\d,]+\.\d\d$/);
  expect(vm.account).toMatchObject({ branchCode: "1001", partyName: "Asha Verma" });
  await press("Submit");
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
});

test("the balance is the available amount, even if the bank also returns an outstanding amount of zero", async () => {
  const outstandingAmount = { amount: 0, currency: "INR" };
  // Adds the zero to each account of the bank's usual answer. If the field preferred the
  // outstanding amount, the balance would start with 0 and not match [1-9].
  tell<{ accounts: object[] }>("GET accounts/demandDeposit", ({ accounts }) => ({
    accounts: accounts.map((one) => ({ ...one, outstandingAmount })),
  }));
  open();
  await waitFor(() => expect(select()).toHaveAccessibleDescription(/^Balance : ₹\s[1-9]/));
});

test("a required field starts with the first account that may be chosen", async () => {
  // The rule returns a message for 4121 and false for the others. An account for which it returns
  // a message may not be chosen, so 4122 is the first one left.
  const { vm, changed, onSubmit } = open({ rule: (account) => !!account?.id.displayValue.endsWith("4121") && "Not this one" });
  await press("Submit"); // before the list is loaded
  await waitFor(() => expect(select()).toHaveValue("xxxxxxxx4122"));
  // The early submit isn't lost: the form waits for the list, takes 4122 and is then sent without
  // a second press.
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
  // The handler gets the new account and the former value, null. A second call would mean that the
  // field had been filled twice.
  expect(changed).toHaveBeenCalledExactlyOnceWith(vm.account, null);
});

test("an account that is no longer offered leaves the field empty, and only one that the user hasn't chosen is replaced", async () => {
  const gone = { id: { value: "A1", displayValue: "xx01" }, partyName: "Asha Verma", currencyCode: "INR" };
  // The field only replaces an account that it has taken itself. It hasn't taken any yet, so A1
  // counts as the user's choice: it isn't swapped for 4121, but it isn't accepted either.
  const { changed, onSubmit } = open({}, gone); // as in a request that was sent back
  await press("Submit");
  await waitFor(() => expect(select()).toBeInvalid());
  expect(select()).toHaveValue("");
  expect(changed).not.toHaveBeenCalled();
  expect(onSubmit).not.toHaveBeenCalled();

  // Removes the first form, as select() would otherwise find two fields.
  cleanup();
  const vm = observable({ list: "demandDeposit", account: null as Account | null }, { account: observableRef });
  // The observer renders again when vm.list changes, which passes the new list to the same mounted
  // input. The input has to remember across lists which account it took.
  const Field = observer(() => <AccountInput required customURL={vm.list} {...field(vm, "account")} />);
  show(<Field />);
  await waitFor(() => expect(select()).toHaveValue("xxxxxxxx4121 - Household"));
  vm.list = "loan";
  // 4121 was taken for the user and isn't among the loans, so the first loan replaces it.
  await waitFor(() => expect(vm.account?.id.displayValue).toBe("xxxxxxxx4151"));
  await choose("Select Account", "4152");
  vm.list = "demandDeposit";
  // The field itself took 4151, but the user then chose 4152. That choice is no longer offered, so
  // the field is shown empty rather than filled with 4121.
  await waitFor(() => expect(select()).toHaveValue(""));
  await userEvent.click(select());
  // Both accounts are listed, so the number of the lost choice doesn't act as a search text.
  expect(await screen.findAllByRole("option", { name: /412/ })).toHaveLength(2);
  expect(select()).toHaveValue("");
});

test('with "only", an account is chosen for the user only if there is no other', async () => {
  const { vm } = open({ preselected: "only" });
  await userEvent.click(select());
  // Waits for the list, since the account would also be null before it has loaded.
  await screen.findByText("Household, Savings Account");
  expect(vm.account).toBeNull();

  cleanup();
  // The parser drops the first of two accounts, which leaves 4122 as the only one.
  open({ preselected: "only", parser: ({ accounts }) => ({ accounts: accounts.slice(1) }) });
  await waitFor(() => expect(select()).toHaveValue("xxxxxxxx4122"));
});

// Each row has a name for the title, the props, the addresses that must be read and the ends of
// the account numbers in the expected order. The task code is added with "?", or with "&" if the
// list already has a query.
test.each<[string, Partial<AccountInputProps<Account>>, string[], string[]]>([
  ["one list", { customURL: "loan" }, ["accounts/loan"], ["4151", "4152"]],
  ["a list with a query", { customURL: "deposit?module=RD", taskCode: "T" }, ["accounts/deposit?module=RD&taskCode=T"], ["4141"]],
  [
    "several lists, in their order",
    { customURL: ["loan", "demandDeposit"], taskCode: "T" },
    ["accounts/loan?taskCode=T", "accounts/demandDeposit?taskCode=T"],
    ["4151", "4152", "4121", "4122"],
  ],
  ["the result of a parser", { parser: ({ accounts }) => ({ accounts: accounts.slice(1) }) }, ["accounts/demandDeposit"], ["4122"]],
])("the accounts come from %s", async (_, props, addresses, numbers) => {
  open(props);
  await userEvent.click(select());
  await waitFor(() => expect(options()).toEqual(numbers.map((number) => expect.stringContaining(`xxxxxxxx${number}`))));
  const reads = bank.calls.map(({ address }) => address).filter((address) => address.startsWith("GET"));
  // The comparison is exact, so a list that is read twice or in another order fails the test.
  expect(reads).toEqual(addresses.map((address) => `GET cz/v1/${address}`));
});

test("the account for which a screen was opened is chosen once, and the user's own choice stays", async () => {
  const id = { value: "A4122", displayValue: "xxxxxxxx4122" };
  const { vm, changed } = open({ preselected: id });
  await waitFor(() => expect(select()).toHaveValue("xxxxxxxx4122"));
  await choose("Select Account", "4121");
  // One call for the account given by the screen and one for the user's choice. A third would mean
  // that the given account had been chosen again.
  expect(changed).toHaveBeenCalledTimes(2);

  document.body.replaceChildren();
  // The new input hasn't taken any account itself, so it treats 4121 as the user's choice,
  // although the screen still asks for 4122.
  const again = open({ preselected: id }, vm.account); // as after Back
  expect(select()).toHaveValue("xxxxxxxx4121 - Household");
  // The choice must also outlast the second reading, so the checks below wait until the list has
  // been requested again.
  await waitFor(() => expect(bank.calls).toHaveLength(2));
  await userEvent.click(select());
  expect(await screen.findAllByRole("option")).toHaveLength(2);
  expect(again.changed).not.toHaveBeenCalled();
});

test("the message that the present account can't be used any more disappears once another one is chosen", async () => {
  const withdrawn = "This card is blocked. Please choose another.";
  // A parser may return a plain array. The accounts keep nothing but their ids, so the message
  // can't merely be displaced by a balance.
  const withoutBalance: AccountInputProps<Account>["parser"] = ({ accounts }) => accounts.map(({ id }: Account) => ({ id })); // as for cards
  open({ preselected: { value: "gone", displayValue: "xx01" }, withdrawn, parser: withoutBalance });
  await waitFor(() => expect(select()).toHaveAccessibleDescription(withdrawn));
  await choose("Select Account", "4121");
  expect(select()).not.toHaveAccessibleDescription(withdrawn);
});

test("a list that fails can be read again, and one without accounts says so", async () => {
  bank.fail("GET cz/v1/accounts/demandDeposit", 400);
  // The parser empties the list only after the bank has answered. The first reading therefore
  // shows the failure, and the second one shows that there is nothing to choose.
  const { onSubmit } = open({ parser: () => [], preselected: "first" });
  await screen.findByRole("button", { name: "Try again" });
  await userEvent.click(select());
  expect(screen.getByRole("listbox")).toHaveTextContent("We couldn't load this.");
  await press("Try again");
  await waitFor(() => expect(select()).toHaveAccessibleDescription("No accounts available."));
  expect(screen.queryByRole("button", { name: "Submit" })).toBeNull();
  expect(onSubmit).not.toHaveBeenCalled();
});

// The second entry of each row is what the user does between the failure and the new attempt, the
// third is the account expected at the end.
test.each([
  ["the first of all is chosen if the user hasn't chosen", () => {}, /4151$/],
  ["the account with which the form was sent stays", () => press("Submit"), /4121$/],
])("if one of several lists fails, the others are shown; once it's there, %s", async (_, use, account) => {
  // With the loans missing, the field takes 4121 and remembers that the list was incomplete. When
  // the loans arrive, 4151 comes first and replaces it. A submit in between turns 4121 into the
  // user's own choice, which stays.
  bank.fail("GET cz/v1/accounts/loan", 500);
  const { vm } = open({ customURL: ["loan", "demandDeposit"] });
  await screen.findByRole("button", { name: "Try again" });
  expect(screen.getByRole("alert")).toHaveTextContent("We couldn't load this.");
  await userEvent.click(select());
  expect(options()).toHaveLength(2);
  await use();
  await press("Try again");
  await waitFor(() => expect(screen.queryByRole("button", { name: "Try again" })).toBeNull());
  expect(vm.account?.id.displayValue).toMatch(account);
  await userEvent.click(select());
  // Two loans have joined the two accounts that were there before.
  expect(options()).toHaveLength(4);
});

test.each([
  ["the first of all is chosen if the user hasn't chosen", () => {}, /4151$/],
  ["the same happens after the user has tried again", () => press("Try again"), /4151$/],
  ["the account that the user has chosen stays", () => choose("Select Account", "4121"), /4121$/],
])("while one of several lists is late, the others are shown; once it's there, %s", async (_, use, account) => {
  // The loans are held back until arrive() is called, so each step below runs while they are still
  // missing.
  const arrive = bank.hold("GET cz/v1/accounts/loan");
  const { vm } = open({ customURL: ["loan", "demandDeposit"] });
  // Unlike after a failure, nothing is chosen while a list is late: a required field waits for the
  // account that comes first. That's why 4151 can be taken later without replacing anything,
  // unless the user has already chosen 4121.
  expect(await screen.findByRole("alert")).toHaveTextContent("Loading…");
  await use();
  arrive();
  await waitFor(() => expect(screen.queryByRole("alert")).toBeNull());
  await waitFor(() => expect(vm.account?.id.displayValue).toMatch(account));
});

test("a customer isn't told that there are no accounts while one of several lists is late, and a form that was sent waits for it", async () => {
  // The list that has arrived is empty, so only the loans can tell whether the customer has an
  // account.
  tell("GET accounts/demandDeposit", () => ({ accounts: [] }));
  const arrive = bank.hold("GET cz/v1/accounts/loan");
  const { onSubmit } = open({ customURL: ["loan", "demandDeposit"] });
  expect(await screen.findByRole("alert")).toHaveTextContent("Loading…");
  expect(screen.queryByText("No accounts available.")).toBeNull();
  await press("Submit");
  arrive();
  // The form was sent while no account was there. It goes out once the loans have arrived and the
  // first of them has been taken.
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
});

test("an account that was chosen above the screen isn't refused while the list that has it is late", async () => {
  signIn("retail");
  // The id is enough here, as the field looks up the bank's own record by it and puts that into
  // the form.
  const loan = { id: { value: "100150004151", displayValue: "xxxxxxxx4151" } } as Account;
  const arrive = bank.hold("GET cz/v1/accounts/loan");
  const vm = observable({ account: null as Account | null }, { account: observableRef });
  show(
    <AccountsArea value={loan}>
      <AccountInput customURL={["loan", "demandDeposit"]} preselected="first" {...field(vm, "account")} />
    </AccountsArea>,
  );
  expect(await screen.findByRole("alert")).toHaveTextContent("Loading…");
  arrive();
  await waitFor(() => expect(vm.account).toMatchObject(loan));
  // The message that the account can't be used here has the same role as the loading notice, so
  // this rules out both.
  expect(screen.queryByRole("alert")).toBeNull();
});

test("a search finds one of a thousand accounts by any words in it", async () => {
  const accounts = Array.from({ length: 1000 }, (_, at): Account => {
    const number = String(1000 + at);
    return {
      id: { value: number, displayValue: `xx${number}` },
      partyId: { value: `${at % 2}`, displayValue: `00${at % 2}` },
      partyName: at % 2 ? "Yarns" : "Mills",
      accountNickname: at % 3 ? "Payroll" : "Rent",
      currencyCode: "INR",
    };
  });
  const vm = observable({ account: null as Account | null }, { account: observableRef });
  show(<AccountSelect accounts={{ value: accounts, failed: false, retry() {} }} {...field(vm, "account")} />);
  // The second text is typed after the first, which makes "rent 201 yarns". Position 201 is
  // divisible by 3 and odd, so account 1201 has the nickname Rent and belongs to Yarns. No other
  // number from 1000 to 1999 contains 201.
  await userEvent.type(select(), "rent 20");
  expect(screen.getByText("000 - Mills")).toBeVisible();
  await userEvent.type(select(), "1 yarns");
  expect(options()).toEqual(["xx1201Rent"]);
  await userEvent.keyboard("{ArrowDown}{Enter}");
  // toBe asks for the very same object, which holds because observableRef doesn't wrap the record.
  expect(vm.account).toBe(accounts[201]);
});

test("accounts with the same number are shown with the names of their banks", () => {
  // Only the ids and the banks differ; the number that customers see is the same.
  const at = (bankName: string) => ({ id: { value: bankName, displayValue: "xx4121" }, partyName: "", currencyCode: "INR", bankName });
  const options = [...accountOptions([at("Nordhaven Bank"), at("Saffron Credit Union")]).values()];
  expect(options.map(({ label }) => label)).toEqual(["xx4121 - Nordhaven Bank", "xx4121 - Saffron Credit Union"]);
});

test("an account's type isn't repeated if it equals the nickname", () => {
  const named = (value: string, module: Account["module"]) =>
    ({ id: { value, displayValue: value }, accountNickname: "Recurring Deposit", module }) as Account;
  const options = [...accountOptions([named("1", "RD"), named("2", "CON")]).values()];
  // The type of the RD account equals its nickname and is left out. The CON account has another
  // type, which is added after the nickname.
  expect(options.map(({ about }) => about)).toEqual(["Recurring Deposit", "Recurring Deposit, Conventional Account"]);
});

test("a payment can be made from an account, or from a card that may pay", async () => {
  signIn("retail");
  const vm = observable({ kind: "CASA" as SourceKind, source: null as Account | null }, { source: observableRef });
  show(<PaymentSource label="Pay From" kinds={["CASA", "CREDITCARD", "DEBITCARD"]} kind={field(vm, "kind")} {...field(vm, "source")} />);
  await choose("Pay From", "4121");
  await pick("Credit Cards");
  // A new kind empties the source at once, so an account can't remain chosen where a card is
  // expected.
  expect(vm.source).toBeNull();
  await userEvent.click(screen.getByRole("combobox", { name: "Pay From" }));
  await screen.findByText("Travel");
  expect(options()).toHaveLength(1); // neither the add-on card nor the inactive one
  await userEvent.click(screen.getByRole("option"));
  // A card is handed over in the form of an account, so the code that makes the payment can treat
  // both alike.
  expect(vm.source).toMatchObject({ id: { displayValue: "5100 00XX XXXX 4121" }, currencyCode: "INR" });
  await pick("Debit Cards");
  await choose("Pay From", "4122");
  expect(vm.source).toMatchObject({ id: { displayValue: "4000 10XX XXXX 4122" }, availableBalance: { amount: expect.any(Number) } });
});

test("a kind of payment that a biller no longer accepts stays until another is chosen", async () => {
  signIn("retail");
  const vm = observable({ kind: "DEBITCARD" as SourceKind, source: null as Account | null }, { source: observableRef });
  show(<PaymentSource label="Pay From" kinds={["CREDITCARD"]} kind={field(vm, "kind")} {...field(vm, "source")} />);
  // The stored kind isn't among those on offer, yet it gets a radio button of its own, and the
  // step below can still choose a card of that kind.
  expect(screen.getByRole("radio", { name: "Debit Cards (no longer offered)" })).toBeChecked();
  await choose("Pay From", "4122");
  await pick("Credit Cards");
  await choose("Pay From", "4121");
  expect(vm.kind).toBe("CREDITCARD");
});

test.each([
  ["CREDITCARD", "cards/credit", "4121"],
  ["DEBITCARD", "demandDeposit", "4122"],
] as const)("the data that every bank must return is enough to pay by %s", async (kind, list, number) => {
  signIn("retail");
  // The bank's answer goes through requiredOf before the field gets it.
  tell(`GET accounts/${list}`, (answer) => requiredOf(`/pern/cz/v1/accounts/${list}`, answer, true) as object);
  const vm = observable({ kind: kind as SourceKind, source: null as Account | null }, { source: observableRef });
  show(<PaymentSource label="Pay From" kinds={[kind]} kind={field(vm, "kind")} {...field(vm, "source")} />);
  // There is no expect: the test passes if the option can be found and chosen.
  await choose("Pay From", number);
});

test("the number of another customer's account is entered twice, with its branch", async () => {
  signIn("retail");
  const payout = observable({ account: "", branchId: "" });
  const onSubmit = vi.fn();
  show(
    <FormPage onSubmit={onSubmit}>
      <InternalAccountInput label="Credit Account" required branch={field(payout, "branchId")} {...field(payout, "account")} />
    </FormPage>,
  );
  await choose("Branch", "Kochi");
  await userEvent.type(screen.getByLabelText("Credit Account"), "100200005271");
  // The last digit differs on purpose, so the first submit must be refused.
  await userEvent.type(screen.getByLabelText("Confirm Credit Account"), "100200005272");
  await press("Submit");
  expect(await screen.findByText("Both account numbers should match")).toBeVisible();
  await userEvent.type(screen.getByLabelText("Confirm Credit Account"), "{Backspace}1");
  await press("Submit");
  // Once in total, so the submit with different numbers never reached the handler.
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
  // The branch is stored by its id, not its name, and the repeated number isn't part of the data.
  expect(payout).toEqual({ account: "100200005271", branchId: "1002" });
});
