/*
 * Drives AmountInput as a user would and compares three things: the text in the box, its
 * accessible description and the amount in a MobX object that is bound by field(). The amount
 * follows while the user types, whereas separators and error messages are checked after the field
 * is left. Later tests cover notations by language and currency, limits, the choice of a currency,
 * and when a change of currency clears the amount. The language and layer are global state on the
 * document element, which is reset after each test.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable, runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { afterEach, expect, test, vi } from "vitest";
import { baseService } from "@/base-models/service-base";
import { show } from "@/test/show";
import { AmountInput } from "./amount-input";
import { field } from "./field";

const box = () => screen.getByRole<HTMLInputElement>("textbox", { name: "Amount" });

// The test of notations changes both attributes and ends in Arabic, which would alter how later
// tests read and show amounts. Object.assign returns the element, so its dataset can be set in the
// same statement.
afterEach(() => {
  Object.assign(document.documentElement, { lang: "en" }).dataset.bankLayer = "on";
});

test("an amount stays as typed, with the formatted value below, and gets its separators when the user leaves the field", async () => {
  const user = userEvent.setup();
  const limit = observable({ amount: null as number | null });
  show(<AmountInput currency="INR" max={2000000} {...field(limit, "amount")} />);
  await user.type(box(), "1234567.5");
  expect(box()).toHaveValue("1234567.5");
  expect(screen.getByText("₹ 12,34,567.50")).toBeVisible();
  await user.tab();
  expect(box()).toHaveValue("12,34,567.50");
  // A string given to queryByText has to match an element's whole text, so the line for screen
  // readers, which starts with "Amount: ", isn't found here.
  expect(screen.queryByText("₹ 12,34,567.50")).not.toBeInTheDocument();
  expect(screen.getByText("Amount: ₹ 12,34,567.50"), "for screen readers").toHaveAttribute("aria-live");
  act(() => box().focus());
  box().setSelectionRange(4, 6); // "4," of 12,34,567.50
  await user.keyboard("9");
  // The first edit removes the separators that were still there on focus. The 9 replaces the 4 and
  // a comma, and the remaining comma before the caret disappears, so the caret moves from 5 to 4,
  // still right behind the 9.
  expect(box()).toHaveValue("1239567.50");
  expect(box().selectionStart).toBe(4);
  expect(limit.amount).toBe(1239567.5);
  await user.clear(box());
  // An empty field means null, not 0, which would be an amount.
  expect(limit.amount).toBeNull();
});

test.each(["5 lakh", "1,50,00", "99999999999999.99", "1.250"])(
  "the invalid entry %s stays to be corrected, until the form fills in an amount",
  async (entry) => {
    const limit = observable({ amount: 700 as number | null });
    show(<AmountInput currency="INR" {...field(limit, "amount")} />);
    await userEvent.clear(box());
    await userEvent.type(box(), entry);
    await userEvent.tab();
    // Typing 1.250 passes through 1.25, which is valid, so null shows that the last key took the
    // amount back instead of leaving the last valid one in the form.
    expect(limit.amount).toBeNull();
    expect(box()).toHaveValue(entry);
    expect(box()).toHaveAccessibleDescription(entry === "1.250" ? "Please enter at most 2 decimals." : "Please enter a valid amount");
    // The change comes from outside the field. runInAction makes it a proper MobX change, and act
    // has React render it before the next line looks at the box.
    act(() => runInAction(() => void Object.assign(limit, { amount: 12500 })));
    expect(box()).toHaveValue("12,500");
    expect(box()).toBeValid();
  },
);

test("if the form changes the amount while the user types, they continue with the new one", async () => {
  const limit = observable({ amount: null as number | null });
  show(<AmountInput currency="INR" {...field(limit, "amount")} />);
  await userEvent.type(box(), "50");
  act(() => runInAction(() => void Object.assign(limit, { amount: 12500 })));
  expect(box()).toHaveValue("12,500");
  // The key goes to the end of the new text: 12,500 becomes 125007. Continuing the user's old text
  // would give 507.
  await userEvent.keyboard("7");
  expect(limit.amount).toBe(125007);
});

test("the user can continue an entry after looking into another window", async () => {
  const limit = observable({ amount: null as number | null });
  show(<AmountInput currency="INR" {...field(limit, "amount")} />);
  await userEvent.type(box(), "12500");
  fireEvent.blur(box()); // as by another window: the field stays the page's active element
  // Appends to whatever the box shows after the blur. With or without separators in 12500, the
  // added 7 has to give 125007.
  fireEvent.input(box(), { target: { value: `${box().value}7` } }); // dictated, without a key press
  expect(limit.amount).toBe(125007);
});

// The same mark can separate groups or decimals, depending on the row's settings. In French with
// the layer on, 12,500 rupees are 12500, but 12,50 are 12.5. With the layer off, 12,523 dinars are
// 12.523, as that currency has three decimals. The Arabic and Hindi rows add their own digits and
// marks.
test.each([
  {
    lang: "en",
    layer: "on",
    currency: "INR",
    entries: { "1,50,000.50": 150000.5, "1500,50": 1500.5, "₹ 12,500.00": 12500, "٥٠٠،٥٠": 500.5 },
  },
  { lang: "hi", layer: "on", currency: "INR", entries: { "१,५०,०००.५०": 150000.5, "१२,५००": 12500 } },
  { lang: "fr", layer: "on", currency: "INR", entries: { "12,500": 12500, "12,50": 12.5, "1 234,56 €": 1234.56 } },
  { lang: "fr", layer: "off", currency: "KWD", entries: { "12,523": 12.523, "12.523": 12.523, "1 234,5": 1234.5, "1,234.50": 1234.5 } },
  { lang: "ar", layer: "on", currency: "INR", entries: { "١٢٬٥٠٠": 12500, "٥٠٠٫٥٠": 500.5, "١٬٢٣٤٬٥٦٧٫٥٠": 1234567.5 } },
  { lang: "ar", layer: "off", currency: "KWD", entries: { "١٢٫٥٠٠": 12.5, "٠،١٢٥": 0.125, "1,234.567": 1234.567 } },
])("in $lang (layer $layer), amounts are read in usual notations and in the field's own", async ({ lang, layer, currency, entries }) => {
  Object.assign(document.documentElement, { lang }).dataset.bankLayer = layer;
  const limit = observable({ amount: null as number | null });
  show(<AmountInput currency={currency} {...field(limit, "amount")} />);
  // Typing passes through incomplete entries, while pasting delivers the text at once, and both
  // have to end with the same amount. Clearing the box also focuses it, which paste needs because
  // it goes to the active element.
  for (const [entry, amount] of Object.entries(entries))
    for (const give of [() => userEvent.type(box(), entry), () => userEvent.paste(entry)]) {
      await userEvent.clear(box());
      await give();
      expect(limit.amount, entry).toBe(amount);
      await userEvent.tab();
      // What the field itself shows after it is left must be readable again in the same language
      // and currency, or copying an amount from one field to another would change it.
      const shown = box().value;
      await userEvent.clear(box());
      await userEvent.paste(shown);
      expect(limit.amount, `${shown}, copied`).toBe(amount);
    }
});

// Zeros count as decimals, too: 1000.500 rupees are refused although the value would fit. For yen,
// 1.000 and 10,00 are refused instead of being taken for 1, 10 or 1000.
test.each([
  { currency: "INR", entry: "1000.125", says: "Please enter at most 2 decimals. Help" },
  { currency: "INR", entry: "1000.500", says: "Please enter at most 2 decimals. Help" },
  { currency: "INR", entry: "1000.50", says: "Help" },
  { currency: "KWD", entry: "1000.125", says: "Help" },
  { currency: "JPY", entry: "1000.5", says: "Please enter a whole number. Decimals are not allowed. Help" },
  { currency: "JPY", entry: "1.000", says: "Please enter a whole number. Decimals are not allowed. Help" },
  { currency: "JPY", entry: "10,00", says: "Please enter a whole number. Decimals are not allowed. Help" },
])("$entry $currency: only as many decimals as the currency has are accepted", async ({ currency, entry, says }) => {
  const limit = observable({ amount: null as number | null });
  show(<AmountInput currency={currency} help="Help" {...field(limit, "amount")} />);
  await userEvent.type(box(), entry);
  await userEvent.tab();
  expect(box()).toHaveAccessibleDescription(says);
});

test("an amount in yen is accepted with the two zeros with which it's shown everywhere", async () => {
  const limit = observable({ amount: null as number | null });
  show(<AmountInput currency="JPY" {...field(limit, "amount")} />);
  await userEvent.type(box(), "6,254.00");
  expect(screen.getByText("¥ 6,254.00")).toBeVisible();
  expect(limit.amount).toBe(6254);
  await userEvent.tab();
  // The two zeros are accepted on entry and appear in the formatted text, but the box drops them
  // when the user leaves it.
  expect(box()).toHaveValue("6,254");
  expect(box()).toBeValid();
});

test("1.000 dollars are refused even if the costs in dinars end with the same zeros", async () => {
  const payment = observable({ amount: null as number | null });
  show(<AmountInput currency="USD" costs="This costs KWD 3.000." {...field(payment, "amount")} />);
  await userEvent.type(box(), "1.000");
  // The amount is already withheld while the user is still in the field, before the error is
  // checked.
  expect(payment.amount).toBeNull();
  await userEvent.tab();
  expect(box()).toBeInvalid();
});

test("without a currency, an amount is shown with the decimals that were typed, but with two at least", async () => {
  const search = observable({ amount: null as number | null });
  show(<AmountInput currency="" precision={3} {...field(search, "amount")} />);
  for (const [entry, shown] of [
    ["1250.125", "1,250.125"],
    ["1250.5", "1,250.50"],
  ] as const) {
    await userEvent.clear(box());
    await userEvent.type(box(), entry);
    // getByText doesn't look at the value of an input, so this finds the formatted text below the
    // box. The box itself is compared after the user has left it.
    expect(screen.getByText(shown)).toBeVisible();
    await userEvent.tab();
    expect(box()).toHaveValue(shown);
    expect(box()).toBeValid();
  }
});

test("a negative amount keeps its minus sign if the field allows losses", async () => {
  const year = observable({ profit: null as number | null });
  // Without signed, a minus sign makes the entry invalid, as the row with -5 in the next test
  // shows.
  show(<AmountInput currency="INR" signed {...field(year, "profit")} />);
  await userEvent.type(box(), "-500000");
  await userEvent.tab();
  expect(box()).toHaveValue("-5,00,000");
  expect(box()).toBeValid();
  expect(year.profit).toBe(-500000);
});

// Without a min, 0 is refused, but an explicit min of 0 allows it. Limits are inclusive: 20 passes
// with a max of 20. The expected texts contain a no-break space after the currency sign.
test.each([
  { entry: "0", says: "Please enter a valid amount" },
  { entry: "-5", says: "Please enter a valid amount" },
  { entry: "9", min: 10, says: "Please enter at least ₹\u00a010.00." },
  { entry: "21", max: 20, says: "Please enter at most ₹\u00a020.00." },
  { entry: "20", min: 10, max: 20, says: "" },
  { entry: "0", min: 0, says: "" },
])("$entry between $min and $max: $says", async ({ entry, min, max, says }) => {
  const user = userEvent.setup();
  const limit = observable({ amount: null as number | null });
  show(<AmountInput currency="INR" min={min} max={max} help="Help" {...field(limit, "amount")} />);
  await user.type(box(), entry);
  await user.tab();
  expect(box()).toHaveAccessibleDescription(says ? `${says} Help` : "Help");
});

// No help is passed here, so the description consists of the limits alone. A max of 0 is a real
// limit and has to be named, whereas a min of 0 isn't worth a text.
test.each([
  { min: 10, max: 20, says: /^From ₹\s10.00 to ₹\s20.00$/ },
  { max: 0, says: /^At most ₹\s0.00$/ },
  { min: 0, says: "" },
])("the help names the limits of an amount (from $min to $max)", ({ min, max, says }) => {
  show(<AmountInput currency="INR" min={min} max={max} value={null} onChange={() => {}} />);
  expect(box()).toHaveAccessibleDescription(says);
});

test("the help doesn't repeat the limit that the error names", async () => {
  const limit = observable({ amount: null as number | null });
  show(<AmountInput currency="INR" max={20} {...field(limit, "amount")} />);
  await userEvent.type(box(), "21");
  await userEvent.tab();
  // The pattern is anchored at both ends, so a help text with the same limit after the error would
  // fail it.
  expect(box()).toHaveAccessibleDescription(/^Please enter at most ₹\s20.00\.$/);
});

const offered = [
  { code: "INR", description: "Indian Rupee" },
  { code: "USD", description: "USD" },
];

// The first row has no parser, so the field has to find currencyList in the answer by itself. The
// second needs its parser to turn rates into currencies.
test.each([
  { of: "the bank's list", answer: { currencyList: offered } },
  {
    of: "a list in another form",
    answer: { rates: offered },
    currencyParser: ({ rates }: { rates: typeof offered }) => ({ currencies: rates }),
  },
])("the currency is chosen from $of, and one that isn't offered is refused", async ({ answer, currencyParser }) => {
  const user = userEvent.setup();
  vi.spyOn(baseService, "fetch").mockResolvedValue(answer as never);
  const goal = observable({ amount: null as number | null, currency: "XXX" });
  show(
    <AmountInput
      currency={field(goal, "currency")}
      url="currency"
      currencyParser={currencyParser}
      precision={3}
      {...field(goal, "amount")}
    />,
  );
  const currency = await screen.findByRole("combobox", { name: "Currency" });
  await user.type(box(), "1.234");
  await user.tab();
  // The amount reaches the form even while its currency is refused. XXX is in neither list, and
  // the error for it appears at the amount's box.
  expect(goal.amount).toBe(1.234);
  expect(box()).toHaveAccessibleDescription("Invalid Currency");
  await user.selectOptions(currency, "USD");
  expect(goal.currency).toBe("USD");
  // 1.234 stays valid in dollars only because precision allows three decimals. By the currency
  // alone, two would be the most.
  expect(box()).toBeValid();
});

test("an entered amount is cleared if another choice changes its currency, and only then", async () => {
  // isShown removes the field and brings it back, and isOwn switches from a currency that the form
  // dictates to one that the user picks in the field itself.
  const payment = observable({ amount: null as number | null, currency: "", isShown: true, isOwn: false });
  const Payment = observer(
    () =>
      payment.isShown && (
        <AmountInput
          required
          currency={payment.isOwn ? field(payment, "currency") : payment.currency}
          currencies={
            payment.isOwn
              ? [
                  { code: "USD", description: "" },
                  { code: "EUR", description: "" },
                ]
              : undefined
          }
          {...field(payment, "amount")}
        />
      ),
  );
  show(<Payment />);
  // Applies all changes in one action, so that an amount and its currency arrive together and not
  // in two renders.
  const change = (changes: Partial<typeof payment>) => act(() => runInAction(() => void Object.assign(payment, changes)));

  await userEvent.type(box(), "5000");
  change({ currency: "INR" });
  expect(payment.amount, "the currency was unknown before").toBe(5000);
  // An empty currency in between doesn't count as a change. The amount still belongs to INR, so it
  // survives the return to INR and is cleared only by USD.
  change({ currency: "" });
  change({ currency: "INR" });
  expect(payment.amount, "the currency is the same again").toBe(5000);
  change({ currency: "USD" });
  expect(payment.amount).toBeNull();
  expect(box()).toHaveValue("");
  // The field is required, but the user didn't empty it, so it mustn't show an error.
  expect(box()).toBeValid();

  change({ amount: 700, currency: "INR" });
  expect(payment.amount, "the amount was filled in together with its currency").toBe(700);
  // The 700 belongs to INR when the field is removed. For it to be cleared on return, that
  // currency has to be remembered beyond the life of the component.
  change({ isShown: false });
  change({ currency: "USD" });
  change({ isShown: true });
  expect(payment.amount, "the currency changed while the field wasn't shown").toBeNull();

  await userEvent.type(box(), "80");
  change({ isOwn: true });
  // Even by way of the empty option, the user's own choice from USD to EUR keeps the 80. The same
  // kind of change made by the form afterwards clears it.
  await userEvent.selectOptions(screen.getByRole("combobox", { name: "Currency" }), "");
  await userEvent.selectOptions(screen.getByRole("combobox", { name: "Currency" }), "EUR");
  expect(payment, "the currency was chosen in the amount's own list").toMatchObject({ amount: 80, currency: "EUR" });
  change({ currency: "USD" });
  expect(payment.amount).toBeNull();
});
