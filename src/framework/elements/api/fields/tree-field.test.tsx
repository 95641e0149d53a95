import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable } from "mobx";
import { expect, test } from "vitest";
import { show } from "@/test/show";
import { field } from "./field";
import { TreeField } from "./tree-field";

test("a group ticks what is below it, and shows when only some of that is ticked", async () => {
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
  await userEvent.click(box("Payments"));
  expect(role.tasks).toEqual(["own", "other"]);
  await userEvent.click(box("Select all"));
  expect(role.tasks).toEqual(["own", "other", "cheques"]);
  await userEvent.click(box("Payments"));
  expect(role.tasks).toEqual(["cheques"]);
  await userEvent.click(screen.getByRole("button", { name: "Details of Payments" }));
  expect(screen.queryByRole("checkbox", { name: "Own accounts" })).toBeNull();
});
