/*
 * Tests ticking in `TreeField` and `TaskMapping` through the checkboxes that users see. Each test
 * renders over observable state, clicks, and then compares that state, so later expectations build
 * on earlier clicks.
 */
import { screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable } from "mobx";
import { expect, test } from "vitest";
import { show } from "@/test/show";
import { field } from "./field";
import { TaskMapping, ticksOf } from "./task-mapping";
import { TreeField } from "./tree-field";

test("a group ticks all its options, and shows if only some of them are ticked", async () => {
  const options = [
    {
      value: "payments",
      label: "Payments",
      children: [
        { value: "own", label: "Own accounts" },
        { value: "other", label: "Other banks" },
      ],
    },
    { value: "cheques", label: "Cheques" },
  ];
  const role = observable({ tasks: ["own"] });
  show(<TreeField label="Transactions" options={options} {...field(role, "tasks")} />);
  const box = (name: string) => screen.getByRole<HTMLInputElement>("checkbox", { name });
  expect(box("Payments").indeterminate).toBe(true);
  expect(box("Own accounts")).toBeChecked();
  // Clicking a group that is partly ticked adds what is missing instead of clearing it. Once it's
  // whole, the next click on it removes its own options only, and `cheques` stays.
  await userEvent.click(box("Payments"));
  expect(role.tasks).toEqual(["own", "other"]);
  await userEvent.click(box("Select all"));
  expect(role.tasks).toEqual(["own", "other", "cheques"]);
  await userEvent.click(box("Payments"));
  expect(role.tasks).toEqual(["cheques"]);
  // The group was open from the start, as its options were found above, so this click closes it.
  await userEvent.click(screen.getByRole("button", { name: "Details of Payments" }));
  expect(screen.queryByRole("checkbox", { name: "Own accounts" })).toBeNull();
});

test("an option that is no longer offered stays until it's unticked, and isn't ticked with all others", async () => {
  const role = observable({ tasks: ["own", "gone"] });
  const options = ["own", "other"].map((value) => ({ value, label: value }));
  show(<TreeField label="Transactions" options={options} {...field(role, "tasks")} />);
  // Unticking comes first, so that `Select all` would bring `gone` back if it counted as an
  // option.
  await userEvent.click(screen.getByRole("checkbox", { name: "gone (no longer offered)" }));
  await userEvent.click(screen.getByRole("checkbox", { name: "Select all" }));
  expect(role.tasks).toEqual(["own", "other"]);
});

test("a long list without groups can be searched, and everything that was found can be ticked at once", async () => {
  const options = Array.from({ length: 21 }, (_, at) => ({ value: `${at}`, label: `Transfer ${at}` }));
  const role = observable({ tasks: ["3"] });
  show(<TreeField label="Transactions" options={options} {...field(role, "tasks")} />);
  await userEvent.type(screen.getByRole("searchbox", { name: "Search By Name" }), "transfer 2");
  // The search finds "Transfer 2" and "Transfer 20"; the third checkbox is `Select all`.
  expect(screen.getAllByRole("checkbox")).toHaveLength(3);
  await userEvent.click(screen.getByRole("checkbox", { name: "Select all" }));
  // The value "3" was filtered out by the search but keeps its tick, and what was found is added
  // after it.
  expect(role.tasks).toEqual(["3", "2", "20"]);
});

test("transactions are ticked for each row, or for all rows at once, except those that are fixed", async () => {
  const tasks = [{ value: "cheques", label: "Cheques", children: ["book", "stop"].map((value) => ({ value, label: value })) }];
  // Each row needs its own box, while all share the same `tasks`.
  const rows = ["one", "two", "old"].map((name) => ({ name, ticks: ticksOf() }));
  const ticked = () => rows.map(({ ticks }) => [...ticks.get()]);
  show(
    <TaskMapping
      label="Accounts"
      rows={rows}
      columns={[{ key: "name", label: "Name" }]}
      tasks={() => tasks}
      ticks={({ ticks }) => ticks}
      fixed={({ name }) => name === "old"}
      mapAll="Map all"
    />,
  );
  const box = (name: string) => screen.getByRole<HTMLInputElement>("checkbox", { name });
  // This ticks both `book` and `stop`, so unticking `stop` below leaves only `book`.
  await userEvent.click(box("Select one"));
  await userEvent.click(screen.getByRole("button", { name: "Details of one" }));
  await userEvent.click(screen.getByRole("button", { name: "Details of Cheques" }));
  await userEvent.click(box("stop"));
  expect(ticked()).toEqual([["book"], [], []]);
  expect([box("Select one"), box("Cheques"), box("Map all")].map(({ indeterminate }) => indeterminate)).toEqual([true, true, true]);
  expect(screen.getByText("1 of 2")).toBeVisible();

  await userEvent.click(box("Map all"));
  // `Map all` was only partly ticked, so the click completes both rows that can be changed. The
  // next one finds them whole and clears them.
  expect(ticked()).toEqual([["book", "stop"], ["book", "stop"], []]);
  expect(box("Map all"), "fixed rows don't count").toBeChecked();
  // Each open row has a checkbox with this name, so the search is limited to the tree labelled
  // with the row's name. Ticking `Map all` has also opened the rows.
  expect(within(screen.getByRole("list", { name: "two" })).getByRole("checkbox", { name: "Cheques" })).toBeChecked();
  await userEvent.click(box("Map all"));
  expect(ticked()).toEqual([[], [], []]);
});
