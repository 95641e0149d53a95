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

afterEach(() => {
  Object.assign(document.documentElement, { lang: "en" }).dataset.bankLayer = "on";
});

test("digits are grouped while they are typed, wherever the caret stands", async () => {
  const user = userEvent.setup();
  const limit = observable({ amount: null as number | null });
  show(<AmountInput currency="INR" {...field(limit, "amount")} />);
  await user.type(box(), "1234567.5");
  expect(box()).toHaveValue("12,34,567.5");
  expect(limit.amount).toBe(1234567.5);
  await user.type(box(), "9", { initialSelectionStart: 1, initialSelectionEnd: 1 });
  expect(box()).toHaveValue("1,92,34,567.5");
  expect(box().selectionStart).toBe(3);
  await user.clear(box());
  expect(limit.amount).toBeNull();
});

test("an amount is taken to its last digit, or the digit isn't taken", async () => {
  const limit = observable({ amount: null as number | null });
  show(<AmountInput currency="INR" {...field(limit, "amount")} />);
  await userEvent.type(box(), "61234567890123.45");
  expect(JSON.stringify(limit)).toBe('{"amount":61234567890123.45}');
  await userEvent.clear(box());
  await userEvent.type(box(), "99999999999999.99"); // a number would make it .98
  expect(box()).toHaveValue("9,99,99,99,99,99,999.9");
});

test("commas that are typed group the digits, and the decimals stay as they were typed", async () => {
  const limit = observable({ amount: null as number | null });
  show(<AmountInput currency="INR" {...field(limit, "amount")} />);
  await userEvent.type(box(), "1,50,000.25");
  expect(box()).toHaveValue("1,50,000.25");
  expect(limit.amount).toBe(150000.25);
  await userEvent.clear(box());
  await userEvent.type(box(), "0500.50");
  await userEvent.tab();
  expect(box()).toHaveValue("500.50");
});

test.each([
  {
    lang: "fr",
    layer: "on",
    currency: "INR",
    paste: false,
    entries: { "12,500": 12500, "1,50,000": 150000, "1,100.00": 1100, "9,803.05": 9803.05, "12,50": 12.5, "0,125": 0.125, "12.50": 12.5 },
  },
  {
    lang: "fr",
    layer: "on",
    currency: "INR",
    paste: true,
    entries: { "₹ 1,50,000.00": 150000, "12,500": 12500, "12,50": 12.5, "1.234,50": 1234.5, "1 234,56 €": 1234.56, "1,234,50": 1234.5 },
  },
  {
    lang: "fr",
    layer: "off",
    currency: "KWD",
    paste: false,
    entries: { "12,5": 12.5, "12,523": 12.523, "12.523": 12.523, "1 234,5": 1234.5 },
  },
  {
    lang: "fr",
    layer: "off",
    currency: "KWD",
    paste: true,
    entries: { "42,523 KWD": 42.523, "1 234,567 KWD": 1234.567, "1,234.50": 1234.5 },
  },
  ...[false, true].flatMap((paste) => [
    {
      lang: "ar",
      layer: "on",
      currency: "INR",
      paste,
      entries: {
        "٥٠٠،٥٠": 500.5,
        "٥٠٠٫٥٠": 500.5,
        "500,50": 500.5,
        "500.50": 500.5,
        "٠،٥": 0.5,
        "١٢،٥٠٠": 12500,
        "١٢٬٥٠٠": 12500,
        "12,500": 12500,
        "١،٢٣٤،٥٦٧": 1234567,
        "١،٢٣٤،٥٠": 1234.5,
        "١٬٢٣٤٬٥٦٧٫٥٠": 1234567.5,
        "١،٥٠،٠٠٠.٢٥": 150000.25,
        "1,50,000.25": 150000.25,
      },
    },
    {
      lang: "ar",
      layer: "off",
      currency: "KWD",
      paste,
      entries: { "١٢٫٥٠٠": 12.5, "٠،١٢٥": 0.125, "١٬٢٣٤٫٥٦٧": 1234.567, "1,234.567": 1234.567 },
    },
    {
      lang: "en",
      layer: "on",
      currency: "INR",
      paste,
      entries: { "٥٠٠،٥٠": 500.5, "١٢،٥٠٠": 12500, "١،٢٣٤،٥٠": 1234.5, "0,5": 0.5, "1,50,000": 150000, "12,500.50": 12500.5 },
    },
    { lang: "hi", layer: "on", currency: "INR", paste, entries: { "१,५०,०००.५०": 150000.5, "१२,५००": 12500, "1,00,50,000": 10050000 } },
  ]),
])(
  "what is typed or pasted in $lang is what the bank's layer ($layer) writes so, or what people do",
  async ({ lang, layer, currency, paste, entries }) => {
    Object.assign(document.documentElement, { lang }).dataset.bankLayer = layer;
    const limit = observable({ amount: null as number | null });
    show(<AmountInput currency={currency} {...field(limit, "amount")} />);
    for (const [entry, amount] of Object.entries(entries)) {
      await userEvent.clear(box());
      await (paste ? userEvent.paste(entry) : userEvent.type(box(), entry));
      expect(limit.amount, entry).toBe(amount);
      await userEvent.tab();
      const shown = box().value;
      await userEvent.clear(box());
      await userEvent.paste(shown);
      expect(limit.amount, `${shown}, copied`).toBe(amount);
    }
  },
);

test("what is pasted with points between its groups keeps its decimals in English, too", async () => {
  const limit = observable({ amount: null as number | null });
  show(<AmountInput currency="INR" {...field(limit, "amount")} />);
  await userEvent.click(box());
  await userEvent.paste("1.234.567,89");
  expect(limit.amount).toBe(1234567.89);
});

test.each(["Rs. 12,500", "Rs.12500/-", "रु. 12,500", "Rs. 12,500.00", "₹ 12,500.00"])("%s can be pasted", async (copied) => {
  const limit = observable({ amount: null as number | null });
  show(<AmountInput currency="INR" {...field(limit, "amount")} />);
  await userEvent.click(box());
  await userEvent.paste(copied);
  expect(limit.amount).toBe(12500);
});

test("in French, an amount that is corrected or composed is what its keys would write without any grouping", async () => {
  document.documentElement.lang = "fr";
  const limit = observable({ amount: null as number | null });
  show(<AmountInput currency="INR" {...field(limit, "amount")} />);
  const corrected = {
    "12,505{Backspace}": 12.5,
    "12,505{Backspace}{Backspace}75": 12575,
    "12500{Backspace}": 1250,
    "12,50{ArrowLeft}{ArrowLeft}75{Delete}{Delete}": 12.75,
    "12,50{ArrowLeft}{ArrowLeft}{Backspace}": 1250,
    "12500{ArrowLeft}{ArrowLeft}{ArrowLeft},": 12500,
    "12,{Backspace}5": 125,
  };
  for (const [keys, amount] of Object.entries(corrected)) {
    await userEvent.clear(box());
    await userEvent.type(box(), keys);
    expect(limit.amount, keys).toBe(amount);
  }
  for (const [composed, amount] of Object.entries({ "12,50": 12.5, "12,500": 12500, "1,100.00": 1100 })) {
    await userEvent.clear(box());
    fireEvent.input(box(), { target: { value: composed } });
    expect(limit.amount, composed).toBe(amount);
  }
  for (const [shown, left, amount, isAnew] of [
    ["1,50,000", "1,50,00", 15000],
    ["12,34,567", "12,34,57", 123457],
    ["12,500", "12,50", 1250],
    ["12,500", "12,50", 12.5, "composed over all of it"],
  ] as const) {
    await userEvent.clear(box());
    await userEvent.type(box(), shown.replaceAll(",", ""));
    expect(box()).toHaveValue(shown);
    if (isAnew) {
      box().select();
      fireEvent.compositionStart(box());
    }
    fireEvent.input(box(), { target: { value: left } });
    expect(limit.amount, left).toBe(amount);
  }
});

test("digits that are pasted over the last ones of an amount leave its groups what they are", async () => {
  const limit = observable({ amount: null as number | null });
  show(<AmountInput currency="INR" {...field(limit, "amount")} />);
  await userEvent.type(box(), "150000");
  box().setSelectionRange(5, 8);
  await userEvent.paste("75 ");
  expect(limit.amount).toBe(15075);
});

test("a point in a whole number doesn't multiply it", async () => {
  const limit = observable({ amount: null as number | null });
  show(<AmountInput currency="INR" precision={0} help="Help" {...field(limit, "amount")} />);
  await userEvent.type(box(), "500.00");
  expect(limit.amount).toBe(500);
  await userEvent.type(box(), "{Backspace}5");
  await userEvent.tab();
  expect(box()).toHaveAccessibleDescription("Please enter a whole number. Decimals are not allowed. Help");
});

test.each([
  { currency: "INR", entry: "1000.125", says: "Please enter at most 2 decimals. Help" },
  { currency: "INR", entry: "1000.500", says: "Please enter at most 2 decimals. Help" },
  { currency: "INR", entry: "1000.50", says: "Help" },
  { currency: "KWD", entry: "1000.125", says: "Help" },
  { currency: "JPY", entry: "1000.5", says: "Please enter a whole number. Decimals are not allowed. Help" },
])("$entry $currency has the currency's decimals, or says what is wrong", async ({ currency, entry, says }) => {
  const limit = observable({ amount: null as number | null });
  show(<AmountInput currency={currency} help="Help" {...field(limit, "amount")} />);
  await userEvent.type(box(), entry);
  await userEvent.tab();
  expect(box()).toHaveValue(`1,${entry.slice(1)}`);
  expect(box()).toHaveAccessibleDescription(says);
});

test("a loss keeps its minus where there may be one", async () => {
  const year = observable({ profit: null as number | null });
  show(<AmountInput currency="INR" signed {...field(year, "profit")} />);
  await userEvent.type(box(), "-500000");
  await userEvent.tab();
  expect(box()).toHaveValue("-5,00,000");
  expect(box()).toBeValid();
  expect(year.profit).toBe(-500000);
});

test.each([
  { entry: "0", says: "Please enter a valid amount" },
  { entry: "-5", says: "Please enter a valid amount" },
  { entry: "9", min: 10, says: "Please enter more than minimum amount" },
  { entry: "21", max: 20, says: "Please enter less than maximum amount" },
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

test.each([
  { min: 10, max: 20, says: /^From ₹\s10.00 to ₹\s20.00$/ },
  { max: 0, says: /^At most ₹\s0.00$/ },
  { min: 0, says: "" },
])("says which amounts can be entered between $min and $max", ({ min, max, says }) => {
  show(<AmountInput currency="INR" min={min} max={max} value={null} onChange={() => {}} />);
  expect(box()).toHaveAccessibleDescription(says);
});

test("the currency is chosen from the bank's list, and one that isn't offered is refused", async () => {
  const user = userEvent.setup();
  const answer = {
    currencyList: [
      { code: "INR", description: "Indian Rupee" },
      { code: "USD", description: "USD" },
    ],
  };
  vi.spyOn(baseService, "fetch").mockResolvedValue(answer as never);
  const goal = observable({ amount: null as number | null, currency: "XXX" });
  show(
    <AmountInput
      currency={field(goal, "currency")}
      url="currency"
      currencyParser={({ currencyList }) => ({ currencies: currencyList })}
      precision={3}
      {...field(goal, "amount")}
    />,
  );
  const currency = await screen.findByRole("combobox", { name: "Currency" });
  await user.type(box(), "1.234");
  await user.tab();
  expect(goal.amount).toBe(1.234);
  expect(box()).toHaveAccessibleDescription("Invalid Currency");
  await user.selectOptions(currency, "USD");
  expect(goal.currency).toBe("USD");
  expect(box()).toBeValid();
});

test("an amount ends with its currency where another choice brings another one, and only then", async () => {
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
  const change = (changes: Partial<typeof payment>) => act(() => runInAction(() => void Object.assign(payment, changes)));

  await userEvent.type(box(), "5000");
  change({ currency: "INR" });
  expect(payment.amount, "the currency is known only now").toBe(5000);
  change({ currency: "" });
  change({ currency: "INR" });
  expect(payment.amount, "the same again").toBe(5000);
  change({ currency: "USD" });
  expect(payment.amount).toBeNull();
  expect(box()).toHaveValue("");
  expect(box()).toBeValid();

  change({ amount: 700, currency: "INR" });
  expect(payment.amount, "filled in with its currency").toBe(700);
  change({ isShown: false });
  change({ currency: "USD" });
  change({ isShown: true });
  expect(payment.amount, "on a step that wasn't shown").toBeNull();

  await userEvent.type(box(), "80");
  change({ isOwn: true });
  await userEvent.selectOptions(screen.getByRole("combobox", { name: "Currency" }), "");
  await userEvent.selectOptions(screen.getByRole("combobox", { name: "Currency" }), "EUR");
  expect(payment, "chosen in the amount's own list").toMatchObject({ amount: 80, currency: "EUR" });
  change({ currency: "USD" });
  expect(payment.amount).toBeNull();
});
