/*
 * Checks through a rendered form which stored values pass although they break a field's rules, and
 * when that ends. `open` registers the record with `acceptStored` before rendering, because
 * missing values are accepted only as long as nothing has been entered since then. A test then
 * types into the fields, and `refused` submits and names the text boxes that are marked as
 * invalid. An empty result means that `onSubmit` was called.
 */
import { cleanup, screen, waitFor } from "@testing-library/react";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { expect, test, vi } from "vitest";
import { enter, press, tick } from "@/test/open";
import { show } from "@/test/show";
import { FormPage } from "../forms/form-page";
import { CheckboxField } from "./checkbox-field";
import { field } from "./field";
import { acceptStored } from "./held";
import { RowsField } from "./rows-field";
import { TextField } from "./text-field";

/**
 * Several values break the form's rules on purpose: the hyphen in the name, the space in the
 * plate, and the empty email, code and colour, which are required.
 */
const newUser = {
  name: "Anne-Marie",
  email: "",
  phone: "",
  address: { country: "Angola", code: "" },
  pays: false,
  limit: "",
  cars: [{ plate: "MH 12", colour: "" }],
};
/**
 * The clone gives each record its own address and cars, so edits can't leak into `newUser`.
 * `changes` replaces whole members, so an address must be given completely.
 */
const user = (changes: Partial<typeof newUser> = {}) => observable({ ...structuredClone(newUser), ...changes });

/** Shows a form for a record. `isWhole` stands for a flow's `allowsMissing`. Undefined for a new record. */
function open(record: ReturnType<typeof user>, isWhole?: boolean, told: object = record) {
  // `acceptStored` copies the members of `told`, so later typing into the record doesn't alter
  // what counts as stored.
  if (isWhole !== undefined) acceptStored(record, told, isWhole);
  const onSubmit = vi.fn();
  const { address } = record;
  const Form = observer(() => (
    <FormPage onSubmit={onSubmit}>
      <TextField label="Name" required validator="ALPHABETS" {...field(record, "name")} />
      <TextField label="Email" required {...field(record, "email")} />
      <TextField label="Phone" validator="NUMBERS" {...field(record, "phone")} />
      <TextField label="Country" {...field(address, "country")} />
      <TextField
        label="Code"
        required
        rule={(code) => !/^\d{3}$/.test(code) && `No code of ${address.country[0]}`}
        {...field(address, "code")}
      />
      <CheckboxField label="Pays" {...field(record, "pays")} />
      {record.pays && <TextField label="Limit" required {...field(record, "limit")} />}
      <RowsField label="Cars" newRow={() => ({ plate: "", colour: "" })} summary={({ plate }) => plate} {...field(record, "cars")}>
        {(car) => (
          <>
            <TextField label="Plate" required validator="ALPHANUMERIC" {...field(car, "plate")} />
            <TextField label="Colour" required {...field(car, "colour")} />
          </>
        )}
      </RowsField>
    </FormPage>
  ));
  show(<Form />);
  return onSubmit;
}

/** Submits the form, and returns the labels of the fields that have an error. */
async function refused(onSubmit: ReturnType<typeof open>): Promise<string[]> {
  // Without this, a call from an earlier submission would end the wait below at once.
  onSubmit.mockClear();
  await press("Submit");
  const wrong = () => screen.getAllByRole("textbox").filter((one) => one.getAttribute("aria-invalid") === "true");
  await waitFor(() => expect(onSubmit.mock.calls.length || wrong().length).toBeTruthy());
  return wrong().map((one) => (one as HTMLInputElement).labels![0]!.textContent);
}

test("values that are stored at the bank are accepted as they are, and new entries are checked", async () => {
  const record = user();
  const onSubmit = open(record, true);
  await enter("Phone", "1-2");
  expect(await refused(onSubmit)).toEqual(["Phone"]);
  await enter("Phone", "12");
  expect(await refused(onSubmit)).toEqual([]);
  expect(record).toEqual({ ...newUser, phone: "12" });

  // The first name has the same fault as the stored one but isn't equal to it, and a blank counts
  // as missing where the bank has a name.
  for (const name of ["Anne-Mari", " "]) {
    await enter("Name", name);
    expect(await refused(onSubmit)).toEqual(["Name"]);
  }
  await enter("Name", "Anne-Marie");
  expect(await refused(onSubmit)).toEqual([]);
});

test("a stored value is checked again once another field has changed on which its rule depends", async () => {
  const onSubmit = open(user({ address: { country: "Angola", code: "12" } }), true);
  await enter("Phone", "12");
  expect(await refused(onSubmit)).toEqual([]);
  // Both countries begin with "A", so the rule's message stays "No code of A". The code is refused
  // because the country changed, not because the message differs.
  await enter("Country", "Austria");
  expect(await refused(onSubmit)).toEqual(["Code"]);
});

test("a value that the bank lacks is required if another field needs it, or has made its field appear", async () => {
  const onSubmit = open(user(), true);
  await enter("Country", "India");
  expect(await refused(onSubmit)).toEqual(["Code"]);
  await enter("Code", "123");
  // The Limit field first appears after an entry, so its empty value isn't taken as missing at the
  // bank.
  await tick("Pays");
  expect(await refused(onSubmit)).toEqual(["Limit"]);
});

test("a new record must be complete, and a stored one, too, unless the flow allows missing values", async () => {
  const isNew = open(user());
  expect(await refused(isNew)).toEqual(["Name", "Email", "Code"]);
  // `screen` searches the whole document, so the first form's text boxes would be counted again.
  cleanup();
  // The stored hyphen is still accepted here. Only the missing values are refused.
  expect(await refused(open(user(), false))).toEqual(["Email", "Code"]);
});

test("in a request that was sent back, only values that are still stored at the bank aren't checked", async () => {
  const typed = user({ name: "Anne-Mari", email: "a@b.in" });
  // The bank's record has "Anne-Marie" and no email, so the typed name is checked, while the code,
  // empty in both, is accepted.
  const onSubmit = open(typed, true, user());
  expect(await refused(onSubmit)).toEqual(["Name"]);
  await enter("Name", "Anne-Marie");
  expect(await refused(onSubmit)).toEqual([]);
});

test("a stored row can be changed though one of its values breaks a rule, and a new row is checked", async () => {
  const record = user();
  const onSubmit = open(record, true);
  await press("Edit");
  // The row is edited in a copy, which must accept the stored plate "MH 12" in spite of its space.
  await enter("Colour", "red");
  expect(await refused(onSubmit)).toEqual([]);
  expect(record.cars).toEqual([{ plate: "MH 12", colour: "red" }]);
  await press("Add");
  await enter("Plate", "MH 13");
  // "MH 13" breaks the same rule as the stored plate, but a new row has nothing stored to excuse
  // it.
  expect(await refused(onSubmit)).toEqual(["Plate", "Colour"]);
});
