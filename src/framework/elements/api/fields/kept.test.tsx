/*
 * Checks what becomes of a chosen value when the offered options lack it or change. The observable
 * record holds both the option codes and the choice, so assigning `codes` acts like another choice
 * on which the options depend. The last options are remembered by record and member name, even
 * while no field is shown, so a test that needs a fresh start must use a new record.
 */
import { act, cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { expect, test, vi } from "vitest";
import { choose, pick, press } from "@/test/open";
import { show } from "@/test/show";
import { FormPage } from "../forms/form-page";
import { CheckboxGroup } from "./checkbox-group";
import { field } from "./field";
import { RadioField } from "./radio-field";
import { SelectField } from "./select-field";

/**
 * Only "D" has a label of its own. For other codes the field falls back to the code, as in "X (no
 * longer offered)".
 */
const named = (card: string) => (card === "D" ? "Debit" : undefined);
/**
 * For example, "CP" gives the options "Card C" and "Card P".
 */
const cards = (codes: string) => [...codes].map((value) => ({ value, label: `Card ${value}` }));

/** Shows a form for a record with a card. `codes` are the cards that the bank offers now, one letter for each. */
function open(Kind: typeof SelectField | typeof RadioField, codes: string, card = "D") {
  const vm = observable({ codes, card });
  const onSubmit = vi.fn();
  const Form = observer(() => (
    <FormPage onSubmit={onSubmit}>
      <Kind label="Card" required options={cards(vm.codes)} storedLabel={named} {...field(vm, "card")} />
    </FormPage>
  ));
  show(<Form />);
  // `Form` is returned so that a test can show it again with the same record.
  return { vm, onSubmit, Form };
}

test("an initial value that is no longer offered stays and is sent, until the user chooses another", async () => {
  const { vm, onSubmit } = open(SelectField, "C"); // not even the only option replaces it
  const select = screen.getByRole("combobox", { name: "Card" });
  expect(select).toHaveValue("Debit (no longer offered)");
  await press("Submit");
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
  expect(vm.card).toBe("D");
  await choose("Card", "Card C");
  // The withdrawn option stays in the list after another was chosen, so the user can go back to
  // it.
  await choose("Card", "Debit");
  expect(vm.card).toBe("D");

  cleanup();
  const other = open(RadioField, "CP", "X");
  expect(screen.getByRole("radio", { name: "X (no longer offered)" })).toBeChecked();
  await pick("Card P");
  expect(other.vm.card).toBe("P");
});

test("with `onlyAvailable`, a stored value that isn't offered leaves the field empty, and nothing replaces it", async () => {
  const record = observable({ company: "D" });
  const onSubmit = vi.fn();
  show(
    <FormPage onSubmit={onSubmit}>
      <SelectField label="Company" required onlyAvailable options={cards("C")} {...field(record, "company")} />
    </FormPage>,
  );
  const select = screen.getByRole("combobox", { name: "Company" });
  expect(select).toHaveValue("");
  await press("Submit");
  // The error appears asynchronously. Waiting for it first keeps the next check from passing
  // merely because it ran too early.
  await waitFor(() => expect(select).toBeInvalid());
  expect(onSubmit).not.toHaveBeenCalled();
  await choose("Company", "Card C");
  expect(record.company).toBe("C");
});

test("ticked options that are no longer offered can be unticked and ticked again", async () => {
  const user = observable({ roles: ["M", "D"] });
  show(<CheckboxGroup label="Cards" options={cards("MV")} storedLabel={named} {...field(user, "roles")} />);
  const gone = screen.getByRole("checkbox", { name: "Debit (no longer offered)" });
  expect(gone).toBeChecked();
  await userEvent.click(gone);
  expect(user.roles).toEqual(["M"]);
  // This clicks the same element again, so the option must have stayed in place while it was
  // unticked.
  await userEvent.click(gone);
  expect(user.roles).toEqual(["M", "D"]);
});

test.each([
  ["when another choice removes its option", "CP", "C"],
  ["even if it wasn't among the options", "CP", "D"],
])("a value is cleared %s, and the field must be filled in again", async (_, codes, card) => {
  const { vm, onSubmit, Form } = open(SelectField, codes, card);
  vm.codes = "ACP"; // only adds options
  await waitFor(() => expect(vm.card).toBe(card));
  cleanup();
  // None of the previous options is left, so even "D", which was never among them, is cleared.
  // With three options there is no single one to take its place.
  vm.codes = "XYZ"; // as if changed on an earlier page
  show(<Form />);
  await waitFor(() => expect(vm.card).toBe(""));
  await press("Submit");
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Card" })).toBeInvalid());
  expect(onSubmit).not.toHaveBeenCalled();
  vm.codes = "Q"; // the only option is chosen automatically
  await waitFor(() => expect(vm.card).toBe("Q"));
});

test("an initial value that isn't offered stays when other options disappear, but a chosen option is cleared when it disappears itself", async () => {
  const { vm } = open(SelectField, "CPQ");
  // Only "Q" disappears. As "C" and "P" remain, a value that wasn't among the options isn't
  // affected. `act` applies the rendering and its effects before the checks, so they needn't wait.
  act(() => void Object.assign(vm, { codes: "CP" }));
  expect(screen.getByRole("combobox", { name: "Card" })).toHaveValue("Debit (no longer offered)");
  expect(vm.card).toBe("D");
  await choose("Card", "Card P");
  // "P" was both offered and chosen, so its own removal clears it although "C" remains.
  act(() => void Object.assign(vm, { codes: "CQ" }));
  expect(vm.card).toBe("");
});
