/*
 * Supplies sample elements for showing the fields, display elements and a whole form, keyed by a
 * type of element and then by the name of a state. For most fields, `fieldStates` gets a function
 * that renders the field from the props of a state, with an empty and a filled value. States that
 * need more, such as options that are still loading, are written out and connected by `field` with
 * members of one shared record. All these elements are created once, when the module is loaded, so
 * what is typed into one shows wherever the same member is used.
 */
import { observable } from "mobx";
import type { Tenure } from "@/base-models/values";
import { DateBox } from "../display/date-box";
import { DateTime } from "../display/date-time";
import { ReadOnly } from "../display/read-only";
import { FormPage } from "../forms/form-page";
import { FormSection } from "../forms/form-section";
import { type Exhibits, fieldStates } from "../gallery/exhibits";
import { AmountInput } from "./amount-input";
import { BirthDateField } from "./birth-date-field";
import { CheckboxField } from "./checkbox-field";
import { CheckboxGroup } from "./checkbox-group";
import { ColorPicker } from "./color-picker";
import { CommentBox } from "./comment-box";
import { DateField } from "./date-field";
import { DateRange } from "./date-range";
import { field } from "./field";
import { FileInput, MB } from "./file-input";
import { GroupedField } from "./grouped-field";
import { MultiSelectField } from "./multi-select-field";
import { NumberField } from "./number-field";
import { PasswordField } from "./password-field";
import { RadioField } from "./radio-field";
import { RowsField } from "./rows-field";
import { SelectField } from "./select-field";
import { SwitchField } from "./switch-field";
import { TagsField } from "./tags-field";
import { TenureField } from "./tenure-field";
import { TermsField } from "./terms-field";
import { TextArea } from "./text-area";
import { TextField } from "./text-field";
import { TwiceField } from "./twice-field";
import { VirtualKeyboard } from "./virtual-keyboard";
import { YesNo } from "./yes-no";

/**
 * Options in the form of codes with descriptions. The filled samples below refer to these codes,
 * "Q" for the single choices and "M" with "Y" for the checkboxes, so a code that is renamed here
 * must be renamed there too.
 */
const frequencies = [
  { code: "M", description: "Monthly" },
  { code: "Q", description: "Quarterly" },
  { code: "Y", description: "Yearly" },
];
/**
 * Options in the form of a request that has already succeeded, with its result in `value`, instead
 * of a plain list as in `frequencies`. Each text serves as value and label alike, so the filled
 * sample can name "Cards" and "Loans" directly.
 */
const activities = {
  value: ["Cards", "Deposits", "Loans", "Payments"].map((value) => ({ value, label: value })),
  failed: false,
  // Does nothing, as there is no failure here to recover from. It still returns a promise, so that
  // it can be awaited like a real request.
  retry: () => Promise.resolve(),
};
/**
 * Must contain the currency with which `payee.limit` starts, "INR", or the sample with a choice of
 * currencies would begin with one that isn't in its list.
 */
const currencies = [
  { code: "INR", description: "Indian Rupee" },
  { code: "USD", description: "US Dollar" },
];
/**
 * The record behind the samples that are connected by `field`, which throws an error for a record
 * that isn't observable. MobX makes nested objects and the rows of a list observable too, so
 * `payee.limit` and each nominee can be passed to `field` as well. The casts are needed because
 * TypeScript would otherwise take `null` as the only possible value. Several samples share a
 * member: `name` belongs to the mobile number, two lists and the name in the form, and `accepted`
 * to both samples of the terms.
 */
const payee = observable({
  name: "",
  nickname: "",
  account: "",
  limit: { amount: null as number | null, currency: "INR" },
  from: "",
  to: "",
  joint: null as boolean | null,
  holder: "",
  nominees: [{ name: "Asha Rao", share: 60 as number | null }],
  accepted: "",
  password: "",
});

/**
 * The outer keys are headings, not always names of components: `CheckField` shows a
 * `CheckboxField`, and `ChoicesField` a `MultiSelectField`. Filled values are chosen to fit the
 * limits beside them, e.g. 102300.5 lies between 100 and 200000, and each file has 2000 bytes
 * where 5 MB are allowed. The form's `onSubmit` resolves after two seconds, which leaves time to
 * see the page while it waits. `satisfies` checks the object against `Exhibits` but keeps its
 * exact type, with the name of each sample.
 */
export default {
  TextField: {
    ...fieldStates<string>((state) => <TextField label="Nickname" help="The name that only you see." {...state} />, "", "Rent"),
    Prefix: <TextField label="Mobile number" prefix="+91" inputMode="numeric" maxLength={10} {...field(payee, "name")} />,
  },
  PasswordField: fieldStates<string>((state) => <PasswordField label="Password" {...state} />, "", "secret"),
  NumberField: fieldStates<number | null>((state) => <NumberField label="Rate" precision={2} unit="%" max={100} {...state} />, null, 7.25),
  GroupedField: fieldStates<string>(
    (state) => <GroupedField label="Card number" groups={[4, 4, 4, 4]} readable={4} {...state} />,
    "",
    "4111111111111111",
  ),
  AmountInput: {
    ...fieldStates<number | null>((state) => <AmountInput currency="INR" min={100} max={200000} {...state} />, null, 102300.5),
    Currencies: <AmountInput currency={field(payee.limit, "currency")} currencies={currencies} {...field(payee.limit, "amount")} />,
  },
  SelectField: {
    ...fieldStates<string>((state) => <SelectField label="Frequency" options={frequencies} {...state} />, "", "Q"),
    Loading: <SelectField label="Frequency" options={undefined} {...field(payee, "name")} />,
    "Nothing to choose": <SelectField label="Frequency" options={[]} {...field(payee, "name")} />,
  },
  RadioField: fieldStates<string>((state) => <RadioField label="Frequency" options={frequencies} {...state} />, "", "Q"),
  CheckField: fieldStates<boolean>((state) => <CheckboxField label="Remember this payee" {...state} />, false, true),
  TagsField: fieldStates<string[]>((state) => <TagsField label="User IDs" {...state} />, [], ["asha", "ravi"]),
  ChecksField: fieldStates<string[]>((state) => <CheckboxGroup label="Statements" options={frequencies} {...state} />, [], ["M", "Y"]),
  ChoicesField: fieldStates<string[]>(
    (state) => <MultiSelectField label="Activities" options={activities} {...state} />,
    [],
    ["Cards", "Loans"],
  ),
  SwitchField: fieldStates<boolean>((state) => <SwitchField label="International usage" help="Outside India." {...state} />, false, true),
  TextArea: fieldStates<string>((state) => <TextArea label="Remarks" maxLength={80} {...state} />, "", "For the flat in Pune"),
  CommentBox: fieldStates<string>((state) => <CommentBox label="Comment" {...state} />, "", "Thank you"),
  BirthDateField: { Empty: <BirthDateField label="Date of birth" value="" onChange={() => {}} /> },
  DateField: fieldStates<string>((state) => <DateField label="Start date" min="2020-01-01" {...state} />, "", "2020-03-05"),
  DateRange: {
    Presets: (
      <DateRange from={field(payee, "from")} to={field(payee, "to")} presets={["currentMonth", "previousMonth", "previousQuarter"]} />
    ),
  },
  DateBox: { Date: <DateBox date="2020-03-05" />, Time: <DateBox date="2020-03-05T10:15:00" showTimeStamp /> },
  DateTime: { Date: <DateTime date="2020-03-05" />, Time: <DateTime date="2020-03-05T10:15:00" /> },
  TenureField: fieldStates<Tenure>(
    (state) => <TenureField label="Tenure" help="Up to 10 years" max={{ years: 10 }} {...state} />,
    { years: null, months: null, days: null },
    { years: 1, months: 6, days: 0 },
  ),
  FileInput: fieldStates<File[]>(
    (state) => <FileInput label="Proof of address" types={["pdf", "jpg"]} maxSize={5 * MB} max={3} {...state} />,
    [],
    [new File(["x".repeat(2000)], "electricity-bill.pdf"), new File(["x".repeat(2000)], "rent.pdf")],
  ),
  ColorPicker: fieldStates<string>((state) => <ColorPicker selectedColors={[{ color: "#17705e", count: 1 }]} {...state} />, "", "#17705e"),
  VirtualKeyboard: { Closed: <VirtualKeyboard element="keypad-field" {...field(payee, "password")} /> },
  YesNo: {
    Question: (
      <YesNo label="Is there a joint holder?" {...field(payee, "joint")}>
        <TextField label="Joint holder" required {...field(payee, "holder")} />
      </YesNo>
    ),
  },
  TermsField: {
    Window: (
      <TermsField label="I agree to the terms" link="Terms and Conditions" {...field(payee, "accepted")}>
        <p>The terms.</p>
      </TermsField>
    ),
    Box: (
      <TermsField label="I agree to the terms" {...field(payee, "accepted")}>
        <p>The terms.</p>
      </TermsField>
    ),
  },
  ReadOnly: {
    Text: <ReadOnly label="Branch" value="Pune, Camp" />,
    Amount: <ReadOnly label="Balance" value={{ amount: 102300.5, currency: "INR" }} />,
  },
  FormPage: {
    Page: (
      <FormPage heading="Add a payee" onSubmit={() => new Promise((done) => setTimeout(done, 2000))} onBack={() => {}}>
        <FormSection heading="Payee" help="As the other bank knows them.">
          <TextField label="Name" required {...field(payee, "name")} />
          <TextField label="Nickname" {...field(payee, "nickname")} />
          <TwiceField label="Account Number" repeat="Confirm Account Number" inputMode="numeric" required {...field(payee, "account")} />
        </FormSection>
        <FormSection heading="Limit">
          <AmountInput label="Daily limit" currency="INR" max={500000} required {...field(payee.limit, "amount")} />
          <RowsField
            label="Nominees"
            newRow={() => ({ name: "", share: null as number | null })}
            summary={({ name, share }) => `${name}, ${share} %`}
            unique={({ name }) => name}
            max={3}
            copy={(nominee) => nominee}
            {...field(payee, "nominees")}
          >
            {(nominee) => (
              <>
                <TextField label="Name" required {...field(nominee, "name")} />
                <NumberField label="Share" unit="%" max={100} required {...field(nominee, "share")} />
              </>
            )}
          </RowsField>
        </FormSection>
      </FormPage>
    ),
  },
} satisfies Exhibits;
