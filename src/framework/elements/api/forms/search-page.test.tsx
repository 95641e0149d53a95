/*
 * Tests the search page with readings whose answers the tests control. Criteria, results and
 * selection live outside the page, so that `cleanup` followed by `show` acts like leaving the
 * screen and returning to it. The tests cover answers that arrive out of order, a search without
 * entries, and a selection that outlives its search.
 */
import { act, cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable, observableRef } from "mobx";
import { observer } from "mobx-react-lite";
import { expect, test } from "vitest";
import { reading } from "@/base-models/calls/reading";
import { show } from "@/test/show";
import { field } from "../fields/field";
import { TextField } from "../fields/text-field";
import { SearchPage } from "./search-page";

test("only the results of the latest search are shown, and they disappear when the criteria change", async () => {
  const user = userEvent.setup();
  const criteria = observable({ name: "" });
  // Holds the function that answers each search, by the name searched for, so that the test
  // decides the order of the answers.
  const answers: Record<string, (rows: { name: string }[]) => void> = {};
  const results = reading(({ name }: { name: string }) => new Promise<{ name: string }[]>((resolve) => (answers[name] = resolve)));
  const page = (
    <SearchPage label="Groups" criteria={criteria} results={results} columns={[{ key: "name", label: "Group" }]}>
      <TextField label="Name" {...field(criteria, "name")} />
    </SearchPage>
  );
  show(page);
  expect(screen.queryByRole("table")).toBeNull();
  const box = () => screen.getByRole("textbox", { name: "Name" });
  // The blanks are removed before the search, so the answer is awaited under "a" and not " a ".
  await user.type(box(), " a {Enter}");
  await waitFor(() => expect(answers).toHaveProperty("a"));
  expect(criteria.name, "the criteria without surrounding spaces").toBe("a");
  results.read({ name: "ab" }); // a second search overtakes the first
  answers.ab!([{ name: "Abacus" }]);
  // The overtaken search answers last, and its row must not replace "Abacus".
  answers.a!([{ name: "Anchor" }]);
  expect(await screen.findByRole("cell", { name: "Abacus" })).toBeVisible();

  // The criteria become "ac", which no longer match the results on display.
  await user.type(box(), "c");
  await waitFor(() => expect(screen.queryByRole("table")).toBeNull());
  results.read({ name: "ac" });
  answers.ac!([{ name: "Acre" }]);
  await screen.findByRole("cell", { name: "Acre" });

  cleanup();
  show(page); // as if the user returned to the screen
  await screen.findByRole("cell", { name: "Acre" });
  // The page was opened this time with "ac" in the criteria. "Clear" still empties the field,
  // because the initial values are remembered for the criteria object from its first rendering.
  await user.click(screen.getByRole("button", { name: "Clear" }));
  expect(box()).toHaveValue("");
  expect(screen.queryByRole("table")).toBeNull();
});

test("a search that needs at least one entry says so at its first field until there is one", async () => {
  const user = userEvent.setup();
  const criteria = observable({ name: "", code: "" });
  const results = reading(async (_: typeof criteria) => [{ name: "Abacus" }]);
  show(
    <SearchPage
      label="Groups"
      criteria={criteria}
      results={results}
      atLeastOne="A name or a code"
      columns={[{ key: "name", label: "Group" }]}
    >
      <TextField label="Name" {...field(criteria, "name")} />
      <TextField label="Code" {...field(criteria, "code")} />
    </SearchPage>,
  );
  await user.click(screen.getByRole("button", { name: "Search" }));
  const name = screen.getByRole("textbox", { name: "Name" });
  await waitFor(() => expect(name).toHaveFocus());
  expect(name).toHaveAccessibleDescription("A name or a code");
  // The message is at the name field, yet an entry in the other field has to remove it too.
  await user.type(screen.getByRole("textbox", { name: "Code" }), "a");
  expect(screen.queryByText("A name or a code")).toBeNull();
  await user.keyboard("{Enter}");
  expect(await screen.findByRole("cell", { name: "Abacus" })).toBeVisible();
});

test.each(["here", "elsewhere"])(
  "rows that were selected in an earlier search are deselected, also if the new results arrive while the user is %s",
  async (place) => {
    // Each call creates new row objects, so a row selected earlier isn't among the new results,
    // even if its name is.
    const results = reading(async (_: object) => [{ name: "Abacus" }, { name: "Acre" }]);
    // `observableRef` keeps the array and its rows as they are. Observable copies would not be
    // found in the results, as the page compares rows by identity.
    const vm = observable({ selected: [] as { name: string }[] }, { selected: observableRef });
    const select = (rows: { name: string }[]) => {
      vm.selected = rows;
    };
    const Page = observer(() => (
      <SearchPage
        label="Groups"
        criteria={{}}
        results={results}
        columns={[{ key: "name", label: "Group" }]}
        selected={vm.selected}
        onSelect={select}
      >
        {null}
      </SearchPage>
    ));
    await results.read({});
    show(<Page />);
    // The last checkbox belongs to the last row, "Acre".
    await userEvent.click(screen.getAllByRole("checkbox").at(-1)!);
    expect(vm.selected).toEqual([{ name: "Acre" }]);
    // With the page gone, nothing can react when the results arrive, so the selection has to be
    // cleared when the page is shown again.
    if (place === "elsewhere") cleanup();
    await act(() => results.read({}));
    if (place === "elsewhere") show(<Page />);
    expect(vm.selected).toEqual([]);
  },
);
