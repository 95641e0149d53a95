/*
 * Tests how `FormWizard` leads through its steps: their order, what reopens one, when entries are
 * saved, and when the whole is submitted. The steps are built from short lists of names, and a
 * `Progress` holds which are done and which is open. The text of the main button is a check, too:
 * it is "Next" while another step is unfinished, and "Review" or the given text once none is.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable } from "mobx";
import { expect, test, vi } from "vitest";
import type { DashboardContext } from "@/framework/dashboard-context";
import { enter, press, tick, type } from "@/test/open";
import { show } from "@/test/show";
import { hasClosed, hasGoneForward } from "../../core/dashboard/covers";
import { clickGuard } from "../calls/click-guard";
import { CheckboxField } from "../fields/checkbox-field";
import { field } from "../fields/field";
import { RowsField } from "../fields/rows-field";
import { TextField } from "../fields/text-field";
import { FormWizard } from "./form-wizard";
import { Progress } from "./progress";

test("steps are taken in order, and the form returns to an earlier one that has become invalid", async () => {
  const record = observable({ One: "", Two: "", Three: "" });
  const steps = (Object.keys(record) as (keyof typeof record)[]).map((name) => ({
    id: name,
    label: `Step ${name}`,
    // Rendered only while its step is open, so the label finds a single input.
    content: () => <TextField label={name} required {...field(record, name)} />,
  }));
  const onSubmit = vi.fn();
  show(<FormWizard steps={steps} progress={new Progress()} onSubmit={onSubmit} />);
  // Matches a part of the button's name, which may contain more than the label.
  const step = (name: string) => screen.getByRole("button", { name: new RegExp(`Step ${name}`) });

  expect(step("Two")).toBeDisabled();
  await enter("One", "1");
  await press("Next");
  await enter("Two", "2");
  // Going back is allowed as "One" is done. Emptying it and choosing "Two" then marks "One" as
  // unfinished, but doesn't hold the user there.
  await userEvent.click(step("One"));
  await userEvent.clear(screen.getByLabelText("One"));
  await userEvent.click(step("Two"));
  await press("Next");
  await enter("Three", "3");
  // No step follows "Three", but "One" is open again, so the wizard goes back to it instead of
  // submitting. This is why the button still says "Next".
  await press("Next");
  await enter("One", "1 again");
  expect(onSubmit).not.toHaveBeenCalled();
  await press("Review");
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
});

test("the main button ignores presses until the user has had time to read, but only in a step that sends something", async () => {
  // Yields two steps with the ids "false" and "true"; only the second one sends something.
  const steps = [false, true].map((sends) => ({ id: `${sends}`, label: `Step ${sends}`, content: () => "", sends }));
  show(<FormWizard steps={steps} progress={new Progress()} submit="Confirm" onSubmit={() => {}} />);
  expect(screen.getByRole("button", { name: "Next" })).not.toHaveClass(clickGuard.className!);
  await userEvent.click(screen.getByRole("button", { name: "Next" }));
  expect(await screen.findByRole("button", { name: "Confirm" })).toHaveClass(clickGuard.className!);
});

test("a double click leads only one step further", async () => {
  const steps = ["One", "Two", "Three"].map((id) => ({ id, label: `Step ${id}`, content: () => `This is ${id}.` }));
  show(<FormWizard steps={steps} progress={new Progress()} onSubmit={() => {}} />);
  // `detail` is the browser's count of clicks in quick succession: 1 for the first, 2 for the
  // second of a double click.
  const click = (detail: number) => fireEvent.click(screen.getByRole("button", { name: "Next" }), { detail });
  click(1);
  await screen.findByText("This is Two.");
  // Hits the "Next" of the step that has just opened, as the second half of a double click would.
  click(2);
  // Lets pending updates finish, so that a wrong move to "Three" would be visible by now.
  await act(async () => {});
  expect(screen.getByText("This is Two.")).toBeVisible();
  click(1);
  expect(await screen.findByText("This is Three.")).toBeVisible();
});

test("the question whether to cancel closes when the next step opens", async () => {
  // Resolves the promise of the step's `keep`. Until then, the wizard stays in step "One" with its
  // saving under way.
  let answer = () => {};
  const keep = () => new Promise<void>((resolve) => (answer = resolve));
  const steps = ["One", "Two"].map((id) => ({ id, label: `Step ${id}`, content: () => `This is ${id}.`, keep }));
  const dashboard: Partial<DashboardContext> = {
    modalComponent: null,
    switchModule() {
      dashboard.modalComponent = "confirm-dialog";
    },
    resetModalComponent() {
      dashboard.modalComponent = null;
    },
  };
  show(<FormWizard steps={steps} progress={new Progress()} onSubmit={() => {}} />, dashboard);
  await press("Next");
  // Opens the question while "Next" is still waiting for `keep`.
  await press("Cancel");
  expect(dashboard.modalComponent).toBe("confirm-dialog");
  // Resolves with `undefined`. Only `false` would keep the user in the step, so the wizard moves
  // on and the question has lost its subject.
  answer();
  await screen.findByText("This is Two.");
  expect(dashboard.modalComponent).toBeNull();
});

test("an unfinished row isn't added, and keeps its entries while the user is in another step", async () => {
  const record = observable({ rows: [] as { name: string; code: string }[] });
  const steps = [
    { id: "One", label: "Step One", content: () => "This is One." },
    {
      id: "Two",
      label: "Step Two",
      content: () => (
        <RowsField label="Rows" newRow={() => ({ name: "", code: "" })} summary={({ name }) => name} {...field(record, "rows")}>
          {(row) => (
            <>
              <TextField label="Name" {...field(row, "name")} />
              <TextField label="Code" required {...field(row, "code")} />
            </>
          )}
        </RowsField>
      ),
    },
  ];
  show(<FormWizard steps={steps} progress={new Progress()} onSubmit={() => {}} />);
  await press("Next");
  await press("Add");
  // Leaves the required "Code" empty, so the row can't be finished.
  await enter("Name", "Ravi");
  // Removes the fields of step "Two" from the page, as the wizard renders only the open step. The
  // draft has to outlive them.
  await userEvent.click(screen.getByRole("button", { name: /Step One/ }));
  await press("Next");
  expect(screen.getByLabelText("Name")).toHaveValue("Ravi");
  // The draft is kept apart from the record, which would otherwise contain an incomplete row.
  expect(record.rows).toEqual([]);
});

test("a `whole` form checks all steps and leads to missing entries, and the browser's Back and Forward lead from step to step", async () => {
  const record = observable({ One: "1", Two: "", accepted: false });
  const steps = (["One", "Two"] as const).map((name) => ({
    id: name,
    label: `Step ${name}`,
    content: () => <TextField label={name} required {...field(record, name)} />,
  }));
  const onSubmit = vi.fn();
  // Marks both steps as done although "Two" is empty, as with a stored record. So the button says
  // "Review" at once, and only the check of the whole form finds the gap.
  const progress = new Progress(["One", "Two"]);
  const terms = <CheckboxField label="I agree" required {...field(record, "accepted")} />;
  show(<FormWizard whole steps={steps} terms={terms} progress={progress} onSubmit={onSubmit} />);
  await press("Review");
  await waitFor(() => expect(screen.getByRole("textbox", { name: "Two" })).toHaveFocus());
  await type("Two", "2");
  await userEvent.click(screen.getByRole("button", { name: /Step One/ }));
  // Both steps are valid now, so the terms are next. They are below the last step, which the
  // wizard opens before it shows their error.
  await press("Review");
  await waitFor(() => expect(screen.getByRole("checkbox", { name: "I agree" })).toHaveFocus());
  expect(onSubmit).not.toHaveBeenCalled();
  await tick("I agree");
  // Leads from "Two" to "One" through the handler that the wizard sets while there is an earlier
  // step.
  expect(hasClosed()).toBe(true); // like the browser's Back
  await waitFor(() => expect(progress.current).toBe("One"));
  await press("Review");
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
  // "One" has no step before it and no `onBack` was given, so nothing is left to close.
  expect(hasClosed()).toBe(false);
  history.replaceState({ spare: true }, "");
  // "Two" can be chosen from "One" because `whole` implies that the steps can be taken in any
  // order.
  expect(hasGoneForward(true)).toBe(true); // like the browser's Forward
  await waitFor(() => expect(progress.current).toBe("Two"));
});

test("if steps save their entries, the user has to repeat all later ones after going back", async () => {
  const keep = vi.fn();
  const steps = ["One", "Two", "Three"].map((name) => ({ id: name, label: `Step ${name}`, content: () => `This is ${name}.`, keep }));
  const onSubmit = vi.fn();
  show(<FormWizard steps={steps} progress={new Progress()} onSubmit={onSubmit} />);
  const step = (name: string) => screen.getByRole("button", { name: new RegExp(`Step ${name}`) });

  await press("Next");
  await press("Next");
  // Keeps only the steps before the chosen one as done. Before "One" there are none, so both later
  // steps are locked, although "Two" had been finished.
  await userEvent.click(step("One"));
  expect(step("Two")).toBeDisabled();
  expect(step("Three")).toBeDisabled();
  await press("Next");
  screen.getByText("This is Two.");
  // Leads to "Three" and not to `onSubmit`, as the earlier pass through "Two" no longer counts.
  await press("Next");
  expect(onSubmit).not.toHaveBeenCalled();
  await press("Review");
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
});

test("if steps can be taken in any order, choosing another one saves the current one first, and stays there if that fails", async () => {
  // Refuses to save the first time. Later calls return `undefined`, which counts as success.
  const keep = vi.fn().mockResolvedValueOnce(false);
  const steps = ["One", "Two"].map((name) => ({ id: name, label: `Step ${name}`, content: () => `This is ${name}.`, keep }));
  show(<FormWizard free steps={steps} progress={new Progress()} onSubmit={() => {}} />);
  // Presses the same step twice: the first try stays in "One" because `keep` returned false, the
  // second one reaches "Two".
  for (const shown of ["One", "Two"]) {
    await press(/Step Two/);
    expect(await screen.findByText(`This is ${shown}.`)).toBeVisible();
  }
  // One call for each try, both for step "One". Opening "Two" saves nothing by itself.
  expect(keep).toHaveBeenCalledTimes(2);
});
