/*
 * Exercises `RowsField` as a user would, by clicking and typing, and then compares the observable
 * record that holds the list. An open row is edited as a copy, so the record must stay unchanged
 * until the row is accepted by its own button, by Enter or by sending the form. The tests follow
 * that path through refusals, nested lists, unmounting and failing requests. Steps within a test
 * build on each other, as the list and the open row carry over from one to the next.
 */
import { act, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable, runInAction } from "mobx";
import { expect, test, vi } from "vitest";
import { FailedCall } from "@/base-models/request";
import { show } from "@/test/show";
import { FormPage } from "../forms/form-page";
import { field } from "./field";
import { hasOpenRows } from "./open-rows";
import { RowsField } from "./rows-field";
import { SwitchField } from "./switch-field";
import { TextField } from "./text-field";

const click = (name: string, within_ = screen as Pick<typeof screen, "getByRole">) =>
  userEvent.click(within_.getByRole("button", { name }));
/**
 * An open row is a list item, too, whether it's new or replaces the summary of an existing one.
 */
const rows = () => screen.getAllByRole("listitem");

test("rows are added, edited one at a time, copied and removed, within their limits and without duplicates", async () => {
  const program = observable({ remitters: [{ id: "R1" }] });
  const onSubmit = vi.fn();
  show(
    <FormPage onSubmit={onSubmit}>
      <RowsField
        label="Remitters"
        newRow={() => ({ id: "" })}
        summary={(row) => row.id}
        unique={(row) => row.id}
        duplicate="You cannot create duplicate Remitter ID"
        min={2}
        max={3}
        copy={(row) => row}
        {...field(program, "remitters")}
      >
        {(row) => <TextField label="Remitter ID" required {...field(row, "id")} />}
      </RowsField>
    </FormPage>,
  );
  await click("Submit");
  expect(await screen.findByText("Please add at least 2.")).toBeVisible();

  await click("Add");
  const id = () => screen.getByRole("textbox", { name: "Remitter ID" });
  // A row opened with a button counts as asked for, so its first input gets the focus after
  // rendering.
  await waitFor(() => expect(id()).toHaveFocus());
  // The untouched row isn't dropped here: its index 1 is below the minimum of 2, so the list needs
  // it.
  await click("Submit");
  expect(await screen.findByText("Please complete this entry, or choose Cancel.")).toBeVisible();
  // The leading space matters: texts are trimmed before they are compared, so " R1" is still a
  // duplicate of "R1".
  await userEvent.type(id(), " R1");
  expect(screen.queryByText("Please complete this entry, or choose Cancel."), "the entry is complete").toBeNull();
  await userEvent.keyboard("{Enter}");
  expect(await screen.findByText("You cannot create duplicate Remitter ID")).toBeVisible();
  await userEvent.clear(id());
  await userEvent.type(id(), "R10{Enter}");
  await waitFor(() => expect(program.remitters).toEqual([{ id: "R1" }, { id: "R10" }]));

  await click("Edit", within(rows()[0]!));
  await userEvent.type(id(), "changed");
  await click("Cancel", within(rows()[0]!));
  await click("Copy", within(rows()[0]!));
  // This also proves that Cancel discarded "changed", as the copy is made from the row in the
  // list. Left as it is, the copy would be refused as a duplicate, so a "1" is appended.
  expect(id()).toHaveValue("R1");
  await userEvent.type(id(), "1{Enter}");
  await waitFor(() => expect(program.remitters).toEqual([{ id: "R1" }, { id: "R10" }, { id: "R11" }]));
  // Three rows are the maximum.
  expect(screen.getByRole("button", { name: "Add" })).toBeDisabled();

  await click("Delete", within(rows()[0]!));
  expect(program.remitters).toEqual([{ id: "R10" }, { id: "R11" }]);
  // The editor handles Enter itself and prevents its default action, which would send the form.
  // The two earlier submits were refused.
  expect(onSubmit).not.toHaveBeenCalled();
  await click("Add");
  await userEvent.type(id(), "R12"); // complete, though "Done" wasn't pressed
  // Sending the form first puts a valid open row into the list, so R12 must be there without a
  // separate step.
  await click("Submit");
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
  expect(program.remitters).toEqual([{ id: "R10" }, { id: "R11" }, { id: "R12" }]);
});

test("a new row is ignored if nothing was entered in it", async () => {
  const category = observable({ expiryDate: "", parts: [{ name: "Taxi", expiryDate: "" }] });
  const onSubmit = vi.fn();
  show(
    <FormPage onSubmit={onSubmit}>
      <RowsField
        label="Parts"
        newRow={() => ({ name: "", expiryDate: category.expiryDate })}
        summary={({ name }) => name}
        {...field(category, "parts")}
      >
        {(row) => <TextField label="Name" required {...field(row, "name")} />}
      </RowsField>
    </FormPage>,
  );
  await click("Edit");
  await userEvent.clear(screen.getByRole("textbox", { name: "Name" }));
  // Dropping the row would leave the old "Taxi" in the list and send it, although the user has
  // cleared the name.
  await click("Submit"); // a row that was in the list can't be left incomplete
  expect(await screen.findByText("Please complete this entry, or choose Cancel.")).toBeVisible();
  await click("Cancel", within(rows()[0]!));
  await click("Add");
  // The open row is compared with the JSON taken when it was opened, not with what `newRow`
  // returns now. So it still counts as untouched and is dropped, though its date differs from the
  // new one.
  act(() => runInAction(() => Object.assign(category, { expiryDate: "2027-12-31" }))); // changes the initial values of new rows
  await click("Submit");
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
  expect(category.parts).toEqual([{ name: "Taxi", expiryDate: "" }]);
});

test("the error about an incomplete row disappears once the missing fields are filled in, or no longer asked for", async () => {
  const form = observable({ loans: [] as { secured: boolean; security: string; parts: { use: string }[] }[] });
  const onSubmit = vi.fn();
  show(
    <FormPage onSubmit={onSubmit}>
      <RowsField
        label="Loans"
        openIndex={0}
        min={1}
        newRow={() => ({ secured: true, security: "", parts: [] as { use: string }[] })}
        summary={({ security }) => security}
        {...field(form, "loans")}
      >
        {(loan) => (
          <>
            <SwitchField label="Secured" {...field(loan, "secured")} />
            {loan.secured && <TextField label="Security" required {...field(loan, "security")} />}
            <RowsField
              label="Parts"
              openIndex={0}
              min={1}
              newRow={() => ({ use: "" })}
              summary={({ use }) => use}
              {...field(loan, "parts")}
            >
              {(part) => <TextField label="Use" required {...field(part, "use")} />}
            </RowsField>
          </>
        )}
      </RowsField>
    </FormPage>,
  );
  const asked = () => screen.queryAllByText("Please complete this entry, or choose Cancel.").length;
  await click("Submit");
  // One message belongs to the list of loans, the other to the list of parts inside the open loan.
  await waitFor(() => expect(asked()).toBe(2));
  await userEvent.click(screen.getByRole("switch", { name: "Secured" }));
  expect(asked(), "the loan's part is still missing").toBe(2);
  await userEvent.type(screen.getByRole("textbox", { name: "Use" }), "Looms");
  expect(asked()).toBe(0);
  await userEvent.click(screen.getByRole("switch", { name: "Secured" }));
  await click("Submit");
  // Only the loan complains now, as its security is asked for again and empty, while its part is
  // filled in.
  await waitFor(() => expect(asked()).toBe(1));
  await userEvent.click(screen.getByRole("switch", { name: "Secured" }));
  expect(asked(), "nothing is missing any more").toBe(0);
  await click("Submit");
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
  // The part has to get into the open loan before the loan is copied into the list, or `parts`
  // would be empty here.
  expect(form.loans).toEqual([{ secured: false, security: "", parts: [{ use: "Looms" }] }]);
});

test("entries in an open row are kept while its fields aren't shown", async () => {
  const person = observable({ jobs: [] as { employer: string }[] });
  const jobs = (
    <RowsField label="Jobs" openIndex={0} newRow={() => ({ employer: "" })} summary={({ employer }) => employer} {...field(person, "jobs")}>
      {(row) => <TextField label="Employer" required {...field(row, "employer")} />}
    </RowsField>
  );
  const { unmount } = show(jobs);
  // A row is open already because of `openIndex`, but it doesn't count until its content differs
  // from its initial content.
  expect(hasOpenRows(person)).toBe(false);
  await userEvent.type(screen.getByRole("textbox", { name: "Employer" }), "Sample Textiles");
  expect(hasOpenRows(person)).toBe(true);
  unmount();
  const again = show(jobs);
  // Open rows are stored by record and list name, outside the component. The second rendering
  // finds this one and doesn't replace it with an empty row, despite `openIndex`.
  expect(screen.getByRole("textbox", { name: "Employer" })).toHaveValue("Sample Textiles");
  await click("Done");
  expect(person.jobs).toEqual([{ employer: "Sample Textiles" }]);
  expect(hasOpenRows(person)).toBe(false);

  await click("Add");
  await userEvent.type(screen.getByRole("textbox", { name: "Employer" }), "Northern Retail");
  again.unmount();
  // The open row was meant for index 1, which is now beyond the end of the empty list. It has to
  // move to index 0, or it would be shown nowhere.
  runInAction(() => Object.assign(person, { jobs: [] })); // another question was answered with "No", then with "Yes"
  show(jobs);
  expect(screen.getByRole("textbox", { name: "Employer" })).toHaveValue("Northern Retail");
  await click("Done");
  expect(person.jobs).toEqual([{ employer: "Northern Retail" }]);
});

test("with `keep` and `drop`, a row stays open until the bank has saved it, and listed until the bank has deleted it", async () => {
  const person = observable({ incomes: [{ id: "7", source: "Rent" }] });
  // Only the first call of each mock fails; later ones succeed. The id returned by `keep` replaces
  // the empty one of the new row.
  const keep = vi.fn(async (row: { source: string }) => ({ id: `id of ${row.source}` })).mockRejectedValueOnce(new FailedCall(500));
  const drop = vi.fn(async () => {}).mockRejectedValueOnce(new FailedCall(500));
  show(
    <FormPage onSubmit={vi.fn()}>
      <RowsField
        label="Incomes"
        openIndex={1}
        newRow={() => ({ id: "", source: "" })}
        summary={({ source }) => source}
        keep={keep}
        drop={drop}
        {...field(person, "incomes")}
      >
        {(row) => <TextField label="Source" required {...field(row, "source")} />}
      </RowsField>
    </FormPage>,
  );
  await userEvent.type(screen.getByRole("textbox", { name: "Source" }), "Salary{Enter}");
  await waitFor(() => expect(keep).toHaveBeenCalledOnce());
  // The failed request must leave the list alone and the row open, so that Done can try again with
  // the same entry.
  expect(person.incomes).toHaveLength(1);
  await click("Done");
  await waitFor(() => expect(person.incomes[1]).toEqual({ id: "id of Salary", source: "Salary" }));

  await click("Delete", within(rows()[0]!));
  await waitFor(() => expect(drop).toHaveBeenCalledWith({ id: "7", source: "Rent" }));
  // The request comes before the removal, so a failure keeps the row listed, and a second Delete
  // can succeed.
  expect(person.incomes).toHaveLength(2);
  await click("Delete", within(rows()[0]!));
  await waitFor(() => expect(person.incomes).toEqual([{ id: "id of Salary", source: "Salary" }]));
});
