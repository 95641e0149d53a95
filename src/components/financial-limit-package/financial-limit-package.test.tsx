/*
 * Checks the limit package screens against a test bank, and the function that finds times without
 * limits. The two screen tests work through the pages by labels and buttons, then compare the
 * requests recorded by bank.sent with the expected ones. The first creates a package and has it
 * approved; the second edits one package and then clones another, after changing the bank's answer
 * with tell. The table of cases at the end calls missingTimes directly, without a screen.
 */
import { cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank, tell } from "@/test/bank";
import { choose, enter, open, openNewestRequest, press, tick } from "@/test/open";
import { missingTimes } from "./limit-package/availability";

/**
 * The day in UTC as YYYY-MM-DD, the first ten characters of the ISO string. It is typed into the
 * date fields and expected in the same form in the requests.
 */
const today = new Date().toISOString().slice(0, 10);

test("staff can create a package, in which each transaction has a cumulative limit, and none has limits twice from the same day on", async () => {
  await open("limit-package-search", { as: "adminmaker" });
  await press("Create");
  await enter("Limit Package Code", "STUDENTS");
  await enter("Limit Package Description", "Students");
  await choose("Touch Point", "Internet Banking");
  await tick("Retail User");
  await choose("Currency", "Indian Rupee");
  await choose("Transaction Name", "Internal Transfer");
  // A function rather than a stored element, so that each check queries the page afresh after the
  // currency has changed.
  const transaction = () => screen.findByRole("combobox", { name: "Transaction Name" });
  await choose("Currency", "US Dollar");
  // Changing the currency with a transaction chosen raises a question. No keeps the transaction;
  // Yes, below, clears it, so it has to be chosen again.
  await press("No");
  expect(await transaction()).toHaveValue("Internal Transfer");
  await choose("Currency", "US Dollar");
  await press("Yes");
  await waitFor(async () => expect(await transaction()).toHaveValue(""));
  await choose("Currency", "Indian Rupee");
  await choose("Transaction Name", "Internal Transfer");
  await enter("Effective Date", today);
  await choose("Transaction Limit", "1006 - Small transfer");
  await press("Save");
  expect(await screen.findByText(/Please assign either daily or monthly cumulative limit/)).toBeVisible();
  await choose("Cumulative Limit Daily", "1007");

  await press("Add Transaction");
  // Two rows now have fields of the same name, so index 1 picks the added one.
  await userEvent.click(screen.getAllByRole("combobox", { name: "Transaction Name" })[1]!);
  await userEvent.click(await screen.findByRole("option", { name: "Internal Transfer" }));
  await userEvent.type(screen.getAllByRole("textbox", { name: "Effective Date" })[1]!, today);
  expect(await screen.findByText(/^Record already exists for this Transaction and Effective Date/)).toBeVisible();
  await press("Ok");
  expect(screen.getAllByRole("textbox", { name: "Effective Date" })[1]).toHaveValue("");
  // Removing this row makes the group added next the second one, so index 1 fits it too, and the
  // request below contains two linkages, not three.
  await userEvent.click(screen.getAllByRole("button", { name: "Delete Transaction" })[1]!);

  await press("Add Transaction Group");
  await choose("Transaction Group Name", "Money sent to others");
  await userEvent.type(screen.getAllByRole("textbox", { name: "Effective Date" })[1]!, today);
  await userEvent.click(screen.getAllByRole("combobox", { name: "Cumulative Limit Monthly" })[1]!);
  await userEvent.click(await screen.findByRole("option", { name: /1003/ }));
  await press("Save");
  await press("Confirm");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  // toEqual compares the whole list, so this also proves that a single package was sent. The
  // labels chosen above appear here as codes, e.g. Internet Banking as APINTERNET, and each limit
  // carries its details besides its ID.
  expect(bank.sent("POST limitPackages")).toEqual([
    {
      key: { id: "STUDENTS" },
      description: "Students",
      currency: "INR",
      accessPointGroupType: "SINGLE",
      accessPointValue: "APINTERNET",
      assignableToList: [{ key: { type: "ROLE", value: "retailuser" } }],
      targetLimitLinkages: [
        {
          target: { value: "PC_F_INTRNL", name: "Internal Transfer", type: { id: "TASK", name: "TASK" } },
          effectiveDate: today,
          limits: [
            {
              limitId: "1006",
              limitType: "TXN",
              limitName: "Small transfer",
              limitDescription: "From INR 1 to 100000 in one transaction",
              currency: "INR",
            },
            {
              limitId: "1007",
              limitType: "PER",
              periodicity: "DAILY",
              limitName: "Small transfers of a day",
              limitDescription: "Up to 5 transactions in a day",
              currency: "INR",
            },
          ],
        },
        {
          target: { value: "TRANSFERS", name: "Money sent to others", type: { id: "TASK_GROUP", name: "TASK_GROUP" } },
          effectiveDate: today,
          limits: [
            {
              limitId: "1003",
              limitType: "PER",
              periodicity: "MONTHLY",
              limitName: "Retail transfers of a month",
              limitDescription: "Up to 300 transactions in a month",
              currency: "INR",
            },
          ],
        },
      ],
    },
  ]);

  await openNewestRequest("adminapprover");
  expect(await screen.findByText("Money sent to others")).toBeVisible();
  expect(screen.getByText(/^1007 - Small transfers of a day/)).toBeVisible();
  await press("Approve");
  expect(await screen.findByRole("heading", { name: "What would you like to do next?" })).toBeVisible();
  expect(screen.getByText(/^1007 - Small transfers of a day/)).toBeVisible(); // the approver still sees what they approved
});

test("deleting a transaction from a saved package ends its limits, after a question, and a copy needs its own code", async () => {
  await open("review-limit-package", { as: "adminapprover", params: { action: "VIEW", id: "RETAIL_MOBILE" } });
  await press("Edit");
  await userEvent.click((await screen.findAllByRole("button", { name: "Delete Transaction" }))[0]!);
  expect(screen.getByText("Deleted")).toBeVisible();
  await enter("Limit Package Description", "For phones");
  await press("Update");
  expect(await screen.findByText(/no limit available after an expiry date/)).toBeVisible();
  await press("Yes");
  const [, first] = await screen.findAllByRole("row");
  expect(first).toHaveTextContent(/Self Transfer.*Deleted/); // changed transactions come first
  for (const description of ["Retail Mobile", "For phones"]) expect(screen.getByText(description)).toBeVisible(); // the old and the new one
  await press("Confirm");
  expect(await screen.findByText("Completed")).toBeVisible();
  const [{ key, targetLimitLinkages }] = bank.sent("PUT limitPackages/RETAIL_MOBILE") as [
    { key: object; targetLimitLinkages: { expiryDate?: string; limits: object[] }[] },
  ];
  expect(key).toEqual({ id: "RETAIL_MOBILE", determinantValue: "QUMA_BU" });
  // Exactly one linkage has an expiry date: the deleted transaction is still sent, with an end to
  // its limits.
  expect(targetLimitLinkages.filter(({ expiryDate }) => expiryDate)).toHaveLength(1);
  expect(targetLimitLinkages[0]!.limits[0]).toHaveProperty("amountRange"); // sent as the bank has stored it
  // Takes the first page out of the document; otherwise the queries below could find elements of
  // both.
  cleanup();

  // From here on the bank's list of tasks lacks PC_F_SELF, while the package opened next still
  // contains that transaction. The copy must keep it and mark it as no longer offered.
  tell<{ taskList: { id: string }[] }>("GET resourceTasks", ({ taskList }) => ({
    taskList: taskList.filter(({ id }) => id !== "PC_F_SELF"),
  }));
  await open("review-limit-package", { as: "adminapprover", params: { action: "VIEW", id: "RETAIL_CAREFUL" } });
  expect(await screen.findByText("Self Transfer"), "a transaction that can no longer be given limits").toBeVisible();
  await press("Clone");
  expect(await screen.findByDisplayValue("Self Transfer (no longer offered)")).toBeVisible();
  await enter("Limit Package Code", "RETAIL_COPY");
  await enter("Limit Package Description", "A copy");
  await press("Save");
  await press("Confirm");
  expect(await screen.findByText("Completed")).toBeVisible();
  const [copy] = bank.sent("POST limitPackages") as [{ targetLimitLinkages: { effectiveDate: string }[] }];
  // A set reduces equal dates to one, so this holds only if every copied linkage starts today,
  // however many there are.
  expect(new Set(copy.targetLimitLinkages.map(({ effectiveDate }) => effectiveDate))).toEqual(new Set([today]));
});

// Each span is a start and an optional end, and the end day itself is no longer covered: an end on
// 04-01 joins a start on 04-01, but leaves a gap before 04-02. In the last case the end 03-15 lies
// before the start 04-01, so that period never applies and the open-ended first one continues.
test.each([
  ["one period follows the other", [["03-01", "04-01"], ["04-01"]], {}],
  ["a day is missing", [["03-01", "04-01"], ["04-02"]], { gap: true }],
  ["the next one replaces it before it ends", [["03-01", "04-01"], ["03-15"]], {}],
  ["the earlier one has no end", [["03-01"], ["04-01"]], { gap: true }],
  ["the last one ends", [["03-01", "04-01"]], { abruptEnd: true }],
  ["the next one was withdrawn before it started", [["03-01"], ["04-01", "03-15"]], {}],
])("recognises if customers would be without limits: %s", (_, spans, expected) => {
  // The spans all get the same target, so they are judged as one sequence. expected names only the
  // flags that are true; the others default to false.
  const found = missingTimes(spans.map(([from, to]) => ({ target: "A", from: from!, to })));
  expect(found).toEqual({ gap: false, abruptEnd: false, ...expected });
});
