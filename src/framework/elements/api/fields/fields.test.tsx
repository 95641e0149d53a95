/*
 * Checks the fields as a user meets them: each test renders controls, clicks, types, pastes or
 * moves on with Tab, and then compares what the record holds with what the page shows or
 * announces. All tests but the one for the date box connect their controls by `field` with an
 * observable record of their own. Errors are mostly read from a control's accessible description.
 * As a field usually shows its error only when the user leaves it, Tab or a submission has to come
 * before such an expectation, while an error that is put right must vanish without either.
 */
import { act, cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { expect, test, vi } from "vitest";
import { reading } from "@/base-models/calls/reading";
import { FailedCall } from "@/base-models/request";
import { CodeField } from "@/framework/elements/2fa/code-field";
import { show } from "@/test/show";
import { DateBox } from "../display/date-box";
import type { Option } from "../display/options";
import { FormPage } from "../forms/form-page";
import { AmountInput } from "./amount-input";
import { AmountRange } from "./amount-range";
import { AnyOf } from "./any-of";
import { CheckboxGroup } from "./checkbox-group";
import { CheckedPart } from "./checked-part";
import { ColorPicker } from "./color-picker";
import { CommentBox } from "./comment-box";
import { DateField } from "./date-field";
import { field } from "./field";
import { GroupedField } from "./grouped-field";
import { NumberField } from "./number-field";
import { PasswordField } from "./password-field";
import { TenureField } from "./tenure-field";
import { TermsField } from "./terms-field";
import { TextArea } from "./text-area";
import { TextField } from "./text-field";
import { TwiceField } from "./twice-field";
import { VirtualKeyboard } from "./virtual-keyboard";
import { YesNo } from "./yes-no";

/**
 * Finds a control by its whole label, so "Account Number" doesn't also match "Confirm Account
 * Number". It throws an error if there is no match or more than one. The control is looked up
 * again at each call, so the result is current even after a field was rendered anew.
 */
const box = (name: string) => screen.getByLabelText<HTMLInputElement>(name);
/**
 * The returned promise must be awaited, or the next step would run before the click has had its
 * effect.
 */
const click = (role: string, name: string) => userEvent.click(screen.getByRole(role, { name }));

// `yes` and `no` set what is stored for each answer, here "Y" and "N" instead of a boolean.
test("answering No removes the fields below and clears them", async () => {
  const card = observable({ joint: null as "Y" | "N" | null, holder: "" });
  const onSubmit = vi.fn();
  show(
    <FormPage onSubmit={onSubmit}>
      <YesNo label="Joint?" required yes="Y" no="N" {...field(card, "joint")}>
        <TextField label="Holder" required {...field(card, "holder")} />
      </YesNo>
    </FormPage>,
  );
  await click("button", "Submit");
  expect(await screen.findByText("Please choose an option.")).toBeVisible();
  await click("radio", "Yes");
  await userEvent.type(box("Holder"), "Asha");
  await click("radio", "No");
  // The name that was typed under Yes must be gone from the record too, not just from the screen,
  // or it would be sent along with the answer No.
  expect(card).toEqual({ joint: "N", holder: "" });
  expect(screen.queryByLabelText("Holder")).not.toBeInTheDocument();
  // "Holder" is required and empty now. The form can only be submitted if a field that was removed
  // is no longer checked.
  await click("button", "Submit");
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
});

// Ticking adds a code at the end of the list, and unticking takes it out. With both unticked the
// list is `[]`, which `FieldState` counts as empty.
test("any number of options can be ticked, but at least one if the field is required", async () => {
  const alerts = observable({ channels: ["SMS"] });
  const options = [
    { code: "SMS", description: "Text message" },
    { code: "EML", description: "E-mail" },
  ];
  show(<CheckboxGroup label="Channels" required options={options} {...field(alerts, "channels")} />);
  await click("checkbox", "E-mail");
  expect(alerts.channels).toEqual(["SMS", "EML"]);
  await click("checkbox", "Text message");
  await click("checkbox", "E-mail");
  // Moves the focus from the last checkbox out of the group. Only then is the question as a whole
  // left and its error due.
  await userEvent.tab();
  expect(screen.getByRole("group", { name: "Channels" })).toHaveAccessibleDescription("Please choose an option.");
});

test("if options couldn't be read, the user can try again, and what was ticked stays", async () => {
  // Functions rather than promises, so that the failure arises only when it's asked for. Each
  // reading takes the first one off the list: the first fails, the second succeeds, and there is
  // none for a third.
  const answers = [() => Promise.reject(new FailedCall(500)), async () => [{ value: "SMS", label: "Text message" }]];
  const channels = reading<Option[]>(() => answers.shift()!());
  const alerts = observable({ channels: ["SMS"] });
  const Form = observer(() => <CheckboxGroup label="Channels" required options={channels} {...field(alerts, "channels")} />);
  show(<Form />);
  // `read` has to resolve in spite of the failed request, or the test would end here. `act` lets
  // the resulting rendering finish before the button is looked for.
  await act(() => channels.read());
  await click("button", "Try again");
  // The tick comes from "SMS" in the record, which neither the failure nor the missing options may
  // have removed.
  expect(await screen.findByRole("checkbox", { name: "Text message" })).toBeChecked();
  expect(screen.queryByRole("button", { name: "Try again" })).not.toBeInTheDocument();
});

// The error stands at the repetition, but correcting the first field must remove it as well.
test("a value that is entered twice must be the same, whichever of the two is corrected", async () => {
  const payee = observable({ account: "" });
  show(
    <TwiceField
      label="Account Number"
      repeat="Confirm Account Number"
      mismatch="Account numbers differ"
      required
      {...field(payee, "account")}
    />,
  );
  const again = () => box("Confirm Account Number");
  await userEvent.type(box("Account Number"), "123");
  await userEvent.type(again(), "124");
  await userEvent.tab();
  expect(again()).toHaveAccessibleDescription("Account numbers differ");
  // Typing continues at the end of the text: "123" becomes "12" and then "124", the same as the
  // repetition. There is no Tab before the next expectation, as an error has to vanish as soon as
  // the values agree.
  await userEvent.type(box("Account Number"), "{Backspace}4");
  expect(again()).toBeValid();
  expect(payee.account).toBe("124");
});

// With `anew`, a difference costs the user the number itself, as they can't see which of two
// hidden entries is wrong. The error appears at the repetition nevertheless.
test("if a hidden number and its repetition differ, the number is cleared and must be typed again", async () => {
  const payee = observable({ account: "" });
  show(<TwiceField label="Account Number" repeat="Confirm Account Number" mismatch="Numbers differ" anew {...field(payee, "account")} />);
  await userEvent.type(box("Account Number"), "123");
  await userEvent.type(box("Confirm Account Number"), "124");
  await userEvent.tab();
  expect(payee.account).toBe("");
  expect(box("Confirm Account Number")).toHaveAccessibleDescription("Numbers differ");
  // Now the number is what the repetition was given before, "124", so the error there must go
  // without another visit to that field.
  await userEvent.type(box("Account Number"), "124");
  expect(box("Confirm Account Number")).toBeValid();
});

// The record says `year`, `month` and `day`, while the props say `years`, `months` and `days`. The
// field must write to the members it found and add no others.
test("a tenure is checked against its limits, and keeps the names of members that its record has", async () => {
  const goal = observable({ tenure: { year: null as number | null, month: null as number | null, day: 0 } });
  show(<TenureField label="Tenure" parts={["years", "months"]} min={{ months: 6 }} max={{ years: 10 }} {...field(goal, "tenure")} />);
  expect(screen.queryByLabelText("Days")).not.toBeInTheDocument();
  // Five months alone are below the minimum of six, and the message names both limits, though only
  // one is broken.
  await userEvent.type(box("Months"), "5");
  await userEvent.tab();
  const group = screen.getByRole("group", { name: "Tenure" });
  expect(group).toHaveAccessibleDescription("Please enter a value from 6 months to 10 years.");
  await userEvent.type(box("Years"), "10");
  await userEvent.clear(box("Months"));
  await userEvent.type(box("Months"), "-6");
  await userEvent.tab();
  expect(group).toHaveAccessibleDescription("Please enter at least 0."); // -6 is neither read as 6 nor subtracted from the years
  // What remains is 10 years, exactly the maximum, which is still allowed. The error goes without
  // leaving the field.
  await userEvent.clear(box("Months"));
  expect(group).not.toHaveAccessibleDescription();
  // A part that was cleared is `null`, not 0, and the day, for which no control is shown, keeps
  // its 0.
  expect(goal.tenure).toEqual({ year: 10, month: null, day: 0 });
});

test("if one of two amounts is enough, neither is marked as required or optional, and either can be filled in", async () => {
  const limits = observable({ name: "", from: null as number | null, to: null as number | null });
  const onSubmit = vi.fn();
  const Limits = observer(() => (
    <FormPage onSubmit={onSubmit}>
      <TextField label="Name" required {...field(limits, "name")} />
      <AnyOf missing="Enter one of them">
        <AmountRange from={field(limits, "from")} to={field(limits, "to")} currency="INR" />
      </AnyOf>
    </FormPage>
  ));
  show(<Limits />);
  // The elements are looked up once and used until the end, so this also relies on both controls
  // staying on the page while errors come and go.
  const amounts = [box("From Amount"), box("To Amount")];
  for (const amount of amounts) {
    expect(amount).not.toBeRequired();
    expect(amount.labels![0]).not.toHaveAttribute("data-optional");
  }
  await userEvent.type(box("Name"), "Daily");
  await click("button", "Submit");
  // Only the first field of such a group shows the error, and only while all its fields are empty:
  // see `lack` in `FieldState`.
  expect(amounts[0]).toHaveAccessibleDescription("Enter one of them");
  expect(onSubmit).not.toHaveBeenCalled();
  // Filling in the second field is enough. The group isn't empty any more, so the first field has
  // no error left that could stop the form.
  await userEvent.type(amounts[1]!, "5");
  await click("button", "Submit");
  expect(onSubmit).toHaveBeenCalledOnce();
});

test("a field's own texts replace the usual errors, and its rule takes priority over the limits", async () => {
  const person = observable({ name: "", born: "", age: null as number | null, password: "" });
  show(
    <>
      <TextField label="Name" validator="ALPHABETS" invalid="Enter Valid Name" {...field(person, "name")} />
      <DateField label="Born" max="2020-01-31" invalid="Please enter valid date of birth" {...field(person, "born")} />
      <NumberField
        label="Age"
        max={150}
        tooManyDecimals="Age cannot be fractional"
        rule={(age) => age! > 150 && "Nobody is older than 150"}
        {...field(person, "age")}
      />
      <PasswordField label="Password" rule={() => "Too short"} {...field(person, "password")} />
    </>,
  );
  // Label, entry and expected error. "3 Fe" isn't a date yet and "3 Feb 2020" is past the maximum,
  // but both get the text from `invalid`. An age of -7 breaks only the limits, whose lower end is
  // 0 though no minimum is given. An age of 151 breaks both the maximum and the rule, and the
  // rule's text must win.
  const cases = [
    ["Name", "Asha1", "Enter Valid Name"],
    ["Born", "3 Fe", "Please enter valid date of birth"],
    ["Born", "3 Feb 2020", "Please enter valid date of birth"],
    ["Age", "7.5", "Age cannot be fractional"],
    ["Age", "-7", "Please enter a value from 0 to 150."],
    ["Age", "151", "Nobody is older than 150"],
    ["Password", "a", "Too short"],
  ] as const;
  for (const [label, entry, said] of cases) {
    // A label occurs several times in the list, so the previous entry has to go first, or the next
    // one would be added to it.
    await userEvent.clear(box(label));
    await userEvent.type(box(label), entry);
    await userEvent.tab();
    expect(box(label)).toHaveAccessibleDescription(said);
    expect(box(label)).toBeInvalid();
  }
});

// Each entry is paired with the number to be stored and the text to be shown. In English, the
// comma in "1,000" is followed by three digits and so separates thousands, while "7,25" can only
// be a decimal number. A point before three digits, as in "8.125", is read as a decimal separator
// in all three languages. The Arabic cases mix digits and commas of both scripts.
test.each([
  { lang: "en", typed: { "7,25": [7.25, "7.25 %"], "8.125": [8.125, "8.125 %"], "1,000": [1000, "1000 %"] } },
  { lang: "fr", typed: { "7,25": [7.25, "7,25 %"], "8.125": [8.125, "8,125 %"] } },
  { lang: "ar", typed: { "٧،٢٥": [7.25, "7.25 %"], "7,2": [7.2, "7.2 %"], "8.125": [8.125, "8.125 %"], "١،٠٠٠": [1000, "1000 %"] } },
])("in $lang, a rate is shown with the language's decimal separator, whichever was typed or pasted", async ({ lang, typed }) => {
  // Must be set before the field is rendered. The document is shared by all tests in this file, so
  // the language is set back to English at the end.
  document.documentElement.lang = lang;
  const loan = observable({ rate: null as number | null });
  show(<NumberField label="Rate" precision={3} unit="%" {...field(loan, "rate")} />);
  for (const [entry, read] of Object.entries(typed))
    for (const give of [() => userEvent.type(box("Rate"), entry), () => userEvent.paste(entry)]) {
      // Besides removing the last entry, this puts the focus into the field, which `paste` needs:
      // it's given no element and acts on the one that has the focus.
      await userEvent.clear(box("Rate"));
      await give();
      await userEvent.tab();
      // The unit is part of the text in the control, and is there once the user has left the
      // field. The record gets the bare number.
      expect([loan.rate, box("Rate").value]).toEqual(read);
    }
  document.documentElement.lang = "en";
});

// If the fifth digit were silently dropped, "24681" would pass as the code 2468, which the user
// never meant.
test("a code with too many digits is refused, not cut off", async () => {
  const card = observable({ pin: "" });
  show(<CodeField label="PIN" length={4} incomplete="Four digits" {...field(card, "pin")} />);
  await userEvent.type(box("PIN"), "24681");
  expect(card.pin).toBe("24681");
  // There was no Tab before this: a code that is too long is reported while the field still has
  // the focus.
  expect(box("PIN")).toHaveAccessibleDescription("Four digits");
  // The field isn't cleared first. A pasted code takes the place of the five digits instead of
  // being added to them.
  await userEvent.paste("4711");
  expect(card.pin).toBe("4711");
  expect(box("PIN")).toHaveAccessibleDescription("");
  await userEvent.paste("471100");
  expect(box("PIN")).toHaveAccessibleDescription("Four digits");
});

// Digits of several scripts must reach the record as 0 to 9, as must the date 05/03/2020, which is
// read with the day first. Passwords are the exception, since any change would make them another
// password.
test("digits of any script are accepted in numbers, codes and dates, and left unchanged in passwords", async () => {
  const typed = observable({ amount: null as number | null, pin: "", account: "", day: "", password: "", unkept: "", code: "" });
  show(
    <>
      <AmountInput label="Amount" currency="INR" {...field(typed, "amount")} />
      <CodeField label="PIN" length={4} {...field(typed, "pin")} />
      <TextField label="Account" {...field(typed, "account")} />
      <DateField label="Day" {...field(typed, "day")} />
      <PasswordField label="Password" {...field(typed, "password")} />
      <PasswordField label="Unkept" autoComplete="off" {...field(typed, "unkept")} />
      <PasswordField label="Code" autoComplete="one-time-code" {...field(typed, "code")} />
    </>,
  );
  await userEvent.type(box("Amount"), "१२३४٫٥");
  await userEvent.type(box("PIN"), "௧௨௩௪");
  await userEvent.type(box("Account"), "೯೦೧");
  await userEvent.type(box("Day"), "٠٥/٠٣/٢٠٢٠");
  // A Devanagari digit, a letter, an invisible mark for the direction of writing and a space: each
  // of them would be lost or changed if the entry were tidied up.
  const secret = "१a\u200e ";
  await userEvent.type(box("Password"), secret);
  await userEvent.type(box("Unkept"), secret);
  await userEvent.click(box("Code"));
  await userEvent.paste(" ४१२ 412\u200e"); // as an SMS groups it
  // `autoComplete="off"` doesn't change how a password is treated, but "one-time-code" does:
  // there, digits are converted, and spaces and invisible marks removed.
  const plain = { amount: 1234.5, pin: "1234", account: "901", day: "2020-03-05", code: "412412" };
  expect(typed).toEqual({ ...plain, password: secret, unkept: secret });
  await userEvent.clear(box("Amount"));
  // Here the point separates thousands and the comma decimals, the reverse of English. As both
  // occur, the last one must be the decimal separator.
  await userEvent.paste("1.234,50");
  expect(typed.amount).toBe(1234.5);
  await userEvent.clear(box("Account"));
  await userEvent.paste("\u202a98\u200f76\u202c"); // as a list of contacts copies it
  expect(typed.account).toBe("9876");
});

test("spaces around an entry or within a number don't make it invalid, except in a password", async () => {
  const typed = observable({ account: "", mobile: "", email: "", remarks: "", password: "" });
  show(
    <>
      <TextField label="Account" validator="ACCOUNT" maxLength={12} {...field(typed, "account")} />
      <TextField label="Mobile" maxLength={10} {...field(typed, "mobile")} />
      <TextField label="Email" validator="EMAIL" {...field(typed, "email")} />
      <TextField label="Remarks" {...field(typed, "remarks")} />
      <PasswordField label="Password" rule={(text) => text.endsWith(" ") && "No blank"} {...field(typed, "password")} />
    </>,
  );
  // Blanks are removed only where they would make an entry invalid. Nothing refuses "Rent ", so it
  // keeps its space, whereas the mobile number loses its spaces and even "+91" to fit into 10
  // digits. The password's rule refuses a space at the end, and that error must stay, as the field
  // may not mend such an entry by itself.
  const entries = {
    Account: " 1002 0000 4121 ",
    Mobile: "+91 98000 00412",
    Email: "asha@example.com ",
    Remarks: "Rent ",
    Password: "secret ",
  };
  for (const [label, text] of Object.entries(entries)) {
    await userEvent.click(box(label));
    await userEvent.paste(text);
    await userEvent.tab();
  }
  await waitFor(() => expect(box("Password")).toHaveAccessibleDescription("No blank"));
  const whole = { account: "100200004121", mobile: "9800000412", email: "asha@example.com", remarks: "Rent ", password: "secret " };
  expect(typed).toEqual(whole);
  for (const label of ["Account", "Mobile", "Email"]) expect(box(label)).toBeValid();

  await userEvent.clear(box("Account"));
  await userEvent.type(box("Account"), "1002 0000 4121"); // the spaces don't count towards the maximum length
  await userEvent.tab();
  expect(typed.account).toBe("100200004121");
});

test("pasted text isn't cut off, but refused if it's too long", async () => {
  const payee = observable({ account: "", remarks: "", password: "" });
  // A function, as the same form is shown twice for each label. The record outlives both.
  const form = () =>
    show(
      <>
        <TextField label="Account" maxLength={12} {...field(payee, "account")} />
        <TextArea label="Remarks" maxLength={12} {...field(payee, "remarks")} />
        <PasswordField label="Password" maxLength={12} {...field(payee, "password")} />
      </>,
    );
  form();
  for (const label of ["Account", "Remarks", "Password"]) {
    await userEvent.click(box(label));
    // 13 digits and two spaces: too long for a maximum of 12 even without the spaces, so removing
    // them can't make it valid.
    await userEvent.paste("1001 0000 41217");
    expect(box(label)).toHaveValue("1001 0000 41217");
    // Removes the form with all that its fields remember. The error below can then only come from
    // the value in the record, not from the earlier paste.
    cleanup();
    form(); // as if the user had left the form and returned
    await userEvent.click(box(label));
    await userEvent.tab();
    expect(box(label)).toHaveAccessibleDescription(/^Please enter at most 12 characters\./);
    await userEvent.clear(box(label));
    // Twelve digits between a space and a line break, so the entry fits once these are gone, in
    // the password field too. The "7" typed next would be the 13th character and isn't accepted:
    // the limit stops typing, but not pasting.
    await userEvent.paste(" 100100004121\n");
    await userEvent.type(box(label), "7");
    expect(box(label)).toHaveValue("100100004121");
    expect(box(label)).toBeValid();
  }
});

test("while typing, a long number keeps its groups and the cursor its place, and the number is masked when the user leaves the field", async () => {
  // One user for the whole test, so that keyboard and pointer keep their state from one step to
  // the next.
  const user = userEvent.setup();
  const card = observable({ number: "" });
  show(<GroupedField label="Card" groups={[4, 4, 4, 4]} readable={4} {...field(card, "number")} />);
  // 17 digits with mixed separators. Spaces and hyphens are replaced by the field's own grouping,
  // and the 17th digit isn't taken.
  await user.type(box("Card"), "1234 5678-9012 34567");
  expect(box("Card")).toHaveValue("1234 5678 9012 3456");
  // Deletes the "2" before the cursor. All later digits move up by one across the groups, while
  // the cursor must stay behind the "1" rather than jump to the end.
  await user.type(box("Card"), "{Backspace}", { initialSelectionStart: 2, initialSelectionEnd: 2 });
  expect(box("Card")).toHaveValue("1345 6789 0123 456");
  expect(box("Card").selectionStart).toBe(1);
  expect(card.number).toBe("134567890123456");
  await user.tab();
  // 15 digits are left, of which the last four, 3456, stay readable. The groups are still counted
  // from the left, so the readable digits are split into "3" and "456".
  expect(box("Card")).toHaveValue("xxxx xxxx xxx3 456");
  act(() => box("Card").focus()); // as a program does that fills in forms
  await user.paste("4111 2222 3333 4444");
  expect(card.number).toBe("4111222233334444");
  // In a full number, a digit typed in the middle must not push out the last one, which the user
  // might not notice.
  await user.type(box("Card"), "9", { initialSelectionStart: 2, initialSelectionEnd: 2 });
  expect(card.number, "a complete number takes no further digit").toBe("4111222233334444");
  await user.clear(box("Card"));
  // Unlike typed digits, 17 pasted ones are all kept, so that the user sees the error instead of a
  // shortened number.
  await user.paste("4111 2222 3333 44445");
  await user.tab();
  expect(card.number).toBe("41112222333344445");
  expect(box("Card")).toHaveAccessibleDescription("Please enter at most 16 characters.");
});

test("a strict number is cleared if anything else than digits and separators was typed", async () => {
  const card = observable({ number: "" });
  show(<GroupedField label="Card" groups={[4, 4, 4, 4]} separator="-" readable={0} strict {...field(card, "number")} />);
  await userEvent.type(box("Card"), "4111-2222");
  expect(box("Card")).toHaveValue("4111-2222");
  // The separator is a hyphen here, so the space counts as a foreign character. The entry stays as
  // typed until the user leaves the field, and only then are control and record both cleared.
  await userEvent.type(box("Card"), " 3");
  expect(box("Card")).toHaveValue("4111-2222 3");
  await userEvent.tab();
  expect([box("Card").value, card.number]).toEqual(["", ""]);
});

// Even with the focus in the field, only the mask is shown. Entering and leaving it must not
// change the record, or the mask itself could be stored as the number.
test("a sealed number is never shown again: the user can only keep it or start a new one", async () => {
  const card = observable({ number: "4111222233334444" });
  show(<GroupedField label="Card" groups={[4, 4, 4, 4]} separator="-" sealed strict {...field(card, "number")} />);
  await userEvent.click(box("Card"));
  expect(box("Card")).toHaveValue("xxxx-xxxx-xxxx-xxxx");
  await userEvent.tab();
  expect(card.number).toBe("4111222233334444");
  // The start, the middle and the end of the mask, which has 16 characters and three hyphens.
  // Wherever the cursor is, "55" begins a new number and never mixes with hidden digits.
  for (const place of [0, 7, 19]) {
    await userEvent.type(box("Card"), "55", { initialSelectionStart: place, initialSelectionEnd: place });
    expect([box("Card").value, card.number]).toEqual(["55", "55"]);
    await userEvent.clear(box("Card"));
    // Enters the complete number again, so that the next round starts from a masked field as well.
    await userEvent.paste("4111-2222-3333-4444");
    await userEvent.tab();
    expect(box("Card")).toHaveValue("xxxx-xxxx-xxxx-xxxx");
  }
  // A single Backspace removes the whole number, since the user couldn't see which digit had gone.
  await userEvent.type(box("Card"), "{Backspace}");
  expect([box("Card").value, card.number]).toEqual(["", ""]);
});

test("the keypad types into its field, with Shift for one key and Caps Lock for letters", async () => {
  const login = observable({ password: "" });
  const onSubmit = vi.fn();
  show(
    <FormPage onSubmit={onSubmit}>
      <TextField id="login_password" label="Password" {...field(login, "password")} />
      <VirtualKeyboard element="login_password" {...field(login, "password")} />
    </FormPage>,
  );
  await click("button", "Open Virtual Keypad");
  // Shift holds for one key: it makes "B", and then "1" is typed as it is. Caps Lock stays on but
  // affects only letters, so "C" is followed by "2". Shift reverses it for a small "d", and is
  // needed again for "@". The space is deleted at the end.
  for (const key of ["a", "Shift", "B", "1", "Caps Lock", "C", "2", "Shift", "d", "Shift", "@", "Space", "Delete"])
    await click("button", key);
  expect(box("Password")).toHaveValue("aB1C2d@");
  // Both keys submit the form. The calls add up, so one is expected after the first key and two
  // after the second. The keypad closes each time and must be opened again for the next round.
  for (const [at, key] of ["Return", "Enter"].entries()) {
    await click("button", key);
    await waitFor(() => expect(onSubmit).toHaveBeenCalledTimes(at + 1));
    await waitFor(() => expect(screen.queryByRole("button", { name: key }), "the keypad would cover the form's messages").toBeNull());
    await click("button", "Open Virtual Keypad");
  }
});

test("a colour is typed by its code, also a short one, or taken from those used lately", async () => {
  const brand = observable({ border: "rgb(10, 11, 255)" });
  show(<ColorPicker selectedColors={[{ color: "rgba(0, 128, 0, 0.5)", count: 1 }]} {...field(brand, "border")} />);
  // The record holds decimal parts and the control shows them in hexadecimal: 10 is 0a, 11 is 0b
  // and 255 is ff.
  expect(box("Color Code")).toHaveValue("#0a0bff");
  await userEvent.clear(box("Color Code"));
  await userEvent.type(box("Color Code"), "#0f8");
  // The record keeps the old colour until the user leaves the field, as a code is incomplete while
  // it's being typed. Then each digit of the short code is doubled: 00, ff and 88 are 0, 255 and
  // 136.
  expect(brand.border).toBe("rgb(10, 11, 255)");
  await userEvent.tab();
  expect(brand.border).toBe("rgb(0, 255, 136)");
  // Leaves "#00ff8", whose five digits are no colour, so the last valid one returns.
  await userEvent.type(box("Color Code"), "{Backspace}");
  await userEvent.tab();
  expect(box("Color Code")).toHaveValue("#00ff88");
  // The colour offered was half transparent. Its code contains only the three colour parts,
  // without the opacity.
  await userEvent.click(await screen.findByRole("button", { name: "Click here to select color #008000" }));
  expect(box("Color Code")).toHaveValue("#008000");
});

// 30 characters with 50 left make a limit of 80. With 81 there is no negative count: the text
// disappears.
test("a comment field says how many characters are left", async () => {
  const request = observable({ comment: "x".repeat(30) });
  const Form = observer(() => <CommentBox label="Comment" {...field(request, "comment")} />);
  show(<Form />);
  expect(box("Comment")).toHaveAccessibleDescription("50 Characters Left");
  request.comment = "x".repeat(81);
  await waitFor(() => expect(box("Comment")).not.toHaveAccessibleDescription());
});

test("terms can be read in a window and must be accepted", async () => {
  const form = observable({ accepted: "" });
  const onSubmit = vi.fn();
  show(
    <FormPage onSubmit={onSubmit}>
      <TermsField label="I agree" link="Terms and Conditions" required="Accept the terms" {...field(form, "accepted")}>
        <p>All of them</p>
      </TermsField>
    </FormPage>,
  );
  await click("button", "Submit");
  await waitFor(() => expect(screen.getByRole("checkbox")).toHaveAccessibleDescription("Accept the terms"));
  expect(screen.getByRole("checkbox")).toBeInvalid();
  await click("button", "Terms and Conditions");
  expect(await screen.findByText("All of them")).toBeVisible();
  await click("button", "Close Dialog");
  // Reading the terms doesn't accept them. If closing the window had ticked the box, this click
  // would untick it and the form would be refused.
  await click("checkbox", "I agree");
  await click("button", "Submit");
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
});

test("if the user accepts terms without having opened them, they are shown once", async () => {
  const form = observable({ accepted: "" });
  const onSubmit = vi.fn();
  show(
    <FormPage onSubmit={onSubmit}>
      <TermsField label="I agree" link="The terms" required="Accept them" unread="Read them first" {...field(form, "accepted")}>
        <p>All of them</p>
      </TermsField>
    </FormPage>,
  );
  await click("checkbox", "I agree");
  expect(await screen.findByText("All of them")).toBeVisible();
  await click("button", "Close Dialog");
  // The box is ticked by now, so these two clicks untick it and tick it again. Neither may open
  // the window, as the terms have been shown once.
  await click("checkbox", "I agree");
  await click("checkbox", "I agree");
  expect(screen.queryByText("All of them")).toBeNull();
  await click("button", "Submit");
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
});

// JavaScript reads a date without a time as midnight UTC, which is still the evening of 4 March in
// America. The box must show the 5th regardless.
test("a date box shows the same day in every time zone", () => {
  show(<DateBox date="2020-03-05" />);
  expect(screen.getByRole("time")).toHaveTextContent("05Mar2020");
});

test("a part of a form is checked by its own button, and again when the whole form is submitted", async () => {
  const vm = observable({ amount: "", name: "" });
  const [calculate, submit] = [vi.fn(), vi.fn()];
  show(
    <FormPage onSubmit={submit}>
      <CheckedPart action="Calculate" onAction={calculate}>
        <TextField label="Amount" required {...field(vm, "amount")} />
      </CheckedPart>
      <TextField label="Name" required {...field(vm, "name")} />
    </FormPage>,
  );
  await userEvent.click(screen.getByRole("button", { name: "Calculate" }));
  expect(calculate).not.toHaveBeenCalled();
  // "Name" is empty and required too, but lies outside the part, so its button must not bring up
  // an error there.
  expect(screen.getByRole("textbox", { name: "Name" })).toBeValid();
  await userEvent.type(screen.getByRole("textbox", { name: "Amount" }), "5");
  await userEvent.click(screen.getByRole("button", { name: "Calculate" }));
  expect(calculate).toHaveBeenCalledOnce();
  // The part was valid when its own button was clicked, but that result must not be kept. "Name"
  // is empty as well and would stop the form by itself, so it's the last expectation that shows
  // that the amount was checked again.
  await userEvent.clear(screen.getByRole("textbox", { name: "Amount" }));
  await userEvent.click(screen.getByRole("button", { name: "Submit" }));
  expect(submit).not.toHaveBeenCalled();
  expect(screen.getByRole("textbox", { name: "Amount" })).toBeInvalid();
});
