/*
 * Exercises the pages that `maintenance` builds from one set of rules, by creating, viewing,
 * editing, approving and deleting a group. Each test mounts a screen by name with handmade
 * parameters and a dashboard whose navigation methods are mocks. Going on to another page is
 * therefore checked as a recorded call, and the test opens that page itself if it needs it. The
 * tests share the rules, the record `makers` and the mocks `save` and `remove`, whose calls are
 * counted.
 */
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { NamedComponent, provide } from "@/framework/component";
import { press } from "@/test/open";
import { show } from "@/test/show";
import { Table } from "../display/table";
import { field } from "../fields/field";
import { TextField } from "../fields/text-field";
import { maintenance } from "./maintenance";

interface Group {
  id?: string;
  name: string;
  limit?: number;
  users?: { user: string; role: string }[];
}

const answer = { status: { result: "SUCCESSFUL" }, getResponseStatus: () => 200, getResponseHeader: () => null };
const [save, remove] = [vi.fn(async (_: Group) => answer), vi.fn(async () => answer)];
/**
 * `read` hands out this very object, so a page that changed it in place would affect later tests.
 */
const makers: Group = {
  id: "1",
  name: "Makers",
  limit: 10,
  users: [
    { user: "asha", role: "Maker" },
    { user: "ravi", role: "Maker" },
  ],
};

const { form, review, rules } = maintenance({
  headings: { CREATE: "Create Group", EDIT: "Modify Group", VIEW: "Group Details" },
  // Without an ID this returns undefined, and the page opens the form with `initialValues`. As the
  // rules have no `before`, the review also calls this with the request as its parameters, which
  // works because `id` is a member of the request.
  read: ({ id }: { id?: string }) => id && (async () => makers),
  initialValues: (): Group => ({ name: "" }),
  isNew: ({ id }) => !id,
  fields: (group) => <TextField label="Name" required {...field(group, "name")} />,
  rows: ({ name, limit }) => [
    { label: "Group", value: name },
    { label: "Limit", value: limit },
  ],
  // The default covers a new group, whose request has no `users`.
  details: ({ users = [] }) => (
    <Table
      label="Users"
      rows={users}
      columns={[
        { key: "user", label: "User" },
        { key: "role", label: "Role" },
      ]}
    />
  ),
  actions: () => [{ label: "Delete", question: "Delete it?", onClick: remove, transactionName: "Delete Group" }],
  send: save,
});

/** Shows one screen. The returned dashboard records what it opens next. */
function open(name: "group" | "review-group", params: object, rootModel?: object) {
  const dashboard = { headerName: "", hideDetails: vi.fn(), loadComponent: vi.fn(async () => {}), loadNamed: vi.fn(async () => {}) };
  provide("group", "groups", form);
  provide("review-group", "groups", review);
  // A test that opens a second screen unmounts the first, so that queries on `screen` find only
  // one of them.
  const { unmount } = show(<NamedComponent name={name} family="groups" params={params} rootModel={rootModel} />, dashboard);
  return { dashboard, unmount };
}

test("a new record is entered, reviewed and sent", async () => {
  const { dashboard, unmount } = open("group", {});
  expect(dashboard.headerName).toBe("Create Group");
  await press("Save");
  expect(screen.getByRole("textbox", { name: "Name" })).toBeInvalid();
  await userEvent.type(screen.getByRole("textbox", { name: "Name" }), "Checkers");
  await press("Save");
  const sent = expect.objectContaining({ data: { name: "Checkers" }, isNew: true });
  expect(dashboard.loadNamed).toHaveBeenCalledWith("review-group", sent, expect.anything());
  unmount();
  // `loadNamed` is a mock and opens nothing, so the parameters it was given are repeated here by
  // hand.
  const reviewed = open("review-group", { data: { name: "Checkers" }, isNew: true });
  await press("Proceed");
  expect(save).toHaveBeenCalledExactlyOnceWith({ name: "Checkers" }, { isNew: true });
  // The rules set no `transactionName`, so the name falls back to the `CREATE` heading.
  const params = expect.objectContaining({ transactionResponse: answer, transactionName: "Create Group" });
  expect(reviewed.dashboard.loadComponent).toHaveBeenCalledWith("confirm-screen", params, undefined);
});

test("a record is edited on a separate page, which doesn't change the original", async () => {
  const { dashboard, unmount } = open("group", { id: "1" });
  expect(await screen.findByText("Makers")).toBeVisible();
  expect(dashboard.headerName).toBe("Group Details");
  await press("Edit");
  expect(dashboard.loadNamed).toHaveBeenCalledWith("group", { id: "1", edited: makers });
  unmount();
  const edited = open("group", { id: "1", edited: makers });
  expect(edited.dashboard.headerName).toBe("Modify Group");
  // The fields edit an observable clone of `edited`. If they shared the original, the review would
  // have no old value left to compare with.
  await userEvent.type(await screen.findByRole("textbox", { name: "Name" }), " of payments");
  expect(makers.name).toBe("Makers");
});

test("a record without a heading for EDIT can only be viewed", async () => {
  provide("group-view", "groups", maintenance({ ...rules, headings: { VIEW: "Group Details" } }).form);
  // Waiting for the record comes first, as the missing button would prove nothing while the page
  // is still loading.
  show(<NamedComponent name="group-view" family="groups" params={{ id: "1" }} />, {});
  expect(await screen.findByText("Makers")).toBeVisible();
  expect(screen.queryByRole("button", { name: "Edit" })).toBeNull();
});

// The maker's case supplies the old record as `edited`. The approver's has none, so the old record
// is read by the request's ID.
test.each([
  ["its maker", { rootModel: { params: { edited: makers } } }],
  ["its approver", { params: { mode: "approval" } }],
])(
  "%s sees old and new values of what has changed, and the rest once",
  async (_, { params = {}, rootModel }: { params?: object; rootModel?: object }) => {
    const users = [
      { user: "asha", role: "Checker" },
      { user: "kiran", role: "Maker" },
    ];
    open("review-group", { ...params, data: { ...makers, limit: 90, users } }, rootModel);
    const changed = () => ["del", "ins"].map((part) => [...document.querySelectorAll(part)].map(({ textContent }) => textContent));
    // The limit goes from 10 to 90 and asha from Maker to Checker, so only those values are
    // marked. ravi's row gives way to kiran's, so both of its cells are marked, although the role
    // is Maker in each.
    await waitFor(() =>
      expect(changed()).toEqual([
        ["10", "Maker", "ravi", "Maker"],
        ["90", "Checker", "kiran", "Maker"],
      ]),
    );
    // The anchored pattern fails if the unchanged name appears twice, as an old and a new value.
    expect(screen.getByText("Group").nextSibling).toHaveTextContent(/^Makers$/);
  },
);

test("the approver of a deletion sees the record, although the bank has stored only its number", async () => {
  open("review-group", { mode: "approval", data: { id: "1" } }, { transactionDetails: { isDeletion: true } });
  expect((await screen.findByText("Group")).nextSibling).toHaveTextContent(/^Makers$/);
  expect(screen.getByRole("cell", { name: "ravi" })).toBeVisible();
  // The bare ID must not be compared with the stored record, which would mark differences.
  expect(document.querySelector("ins")).toBeNull();
});

test("a record is deleted after a question, and the outcome shown", async () => {
  const { dashboard } = open("group", { id: "1" });
  await press("Delete");
  // The first press only asks the question, and nothing is sent before "Yes".
  expect(remove).not.toHaveBeenCalled();
  await press("Yes");
  expect(remove).toHaveBeenCalledOnce();
  // `RecordPage` passes at most the first three rows to the action as `about`. This record has
  // two, and only the group's name is required here.
  const confirmScreenDetails = expect.arrayContaining([{ label: "Group", value: "Makers" }]); // says which record was deleted
  const params = expect.objectContaining({ transactionResponse: answer, transactionName: "Delete Group", confirmScreenDetails });
  expect(dashboard.loadComponent).toHaveBeenCalledWith("confirm-screen", params, undefined);
});
