import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable } from "mobx";
import { expect, test, vi } from "vitest";
import type { Answer } from "@/framework/base-models/request";
import { show } from "@/test/show";
import { field } from "../fields/field";
import { TextField } from "../fields/text-field";
import { Maintenance, type Mode } from "./maintenance";

const answer: Answer = { getResponseStatus: () => 202, getResponseHeader: () => null };

function open(mode: Mode, group: { id?: string; name: string }) {
  const vm = observable({ mode, group });
  const dashboard = { headerName: "", hideDetails: vi.fn(), loadComponent: vi.fn(async () => {}) };
  const [save, remove] = [vi.fn(async () => answer), vi.fn(async () => answer)];
  show(
    <Maintenance
      {...field(vm, "mode")}
      record={vm.group}
      isNew={!group.id}
      names={{ CREATE: "Create Group", EDIT: "Modify Group", VIEW: "Group Details" }}
      rows={[{ label: "Group", value: vm.group.name }]}
      onConfirm={save}
      actions={[{ label: "Delete", question: "Delete it?", onClick: remove, transactionName: "Delete Group" }]}
    >
      <TextField label="Name" required {...field(vm.group, "name")} />
    </Maintenance>,
    dashboard,
  );
  return { vm, dashboard, save, remove };
}
const press = (name: string) => userEvent.click(screen.getByRole("button", { name }));
const type = async (text: string) => {
  await userEvent.clear(screen.getByRole("textbox", { name: "Name" }));
  await userEvent.type(screen.getByRole("textbox", { name: "Name" }), text);
};
const confirmation = (transactionName: string) => [
  "confirm-screen",
  expect.objectContaining({ transactionResponse: answer, transactionName }),
  undefined,
];

test("a new record is entered, reviewed and sent", async () => {
  const { dashboard, save } = open("CREATE", { name: "" });
  expect(dashboard.headerName).toBe("Create Group");
  await press("Save");
  expect(screen.getByRole("textbox", { name: "Name" })).toBeInvalid();
  await type("Checkers");
  await press("Save");
  await press("Back"); // to the form, as it was left
  expect(screen.getByRole("textbox", { name: "Name" })).toHaveValue("Checkers");
  await press("Save");
  await press("Proceed");
  expect(save).toHaveBeenCalledOnce();
  expect(dashboard.loadComponent).toHaveBeenCalledWith(...confirmation("Create Group"));
});

test("an edit that is given up leaves the record as it was", async () => {
  const { vm, dashboard } = open("VIEW", { id: "1", name: "Makers" });
  await press("Edit");
  expect(dashboard.headerName).toBe("Modify Group");
  await type("Others");
  await press("Back");
  expect(vm).toMatchObject({ mode: "VIEW", group: { name: "Makers" } });
  await press("Back");
  expect(dashboard.hideDetails).toHaveBeenCalled();
});

test("a record is deleted after a question, and the outcome shown", async () => {
  const { dashboard, remove } = open("VIEW", { id: "1", name: "Makers" });
  await press("Delete");
  expect(remove).not.toHaveBeenCalled();
  await press("Yes");
  expect(remove).toHaveBeenCalledOnce();
  expect(dashboard.loadComponent).toHaveBeenCalledWith(...confirmation("Delete Group"));
});
