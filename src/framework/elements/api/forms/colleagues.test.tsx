import { billers } from "@sandbox/bills/data/billers";
import { enterpriseRoles } from "@sandbox/data/roles";
import { questions } from "@sandbox/data/users";
import { limitPackages } from "@sandbox/limits/data/limit-packages";
import { transactions } from "@sandbox/server/approval";
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { enter, open, press } from "@/test/open";

const edit = async (name: string, params: object) => {
  await open(name, { as: "adminmaker", params });
  await press("Edit");
};
const change = (label: string, text: string) => () => enter(label, text);

/** What one changes while another has the form open: the bank tells versions only where a record is read and written at one address. */
test.each([
  {
    what: "a biller, which the review reads anew",
    begin: () => edit("biller-create", { billerId: "301" }),
    colleague: () => Object.assign(billers.find(({ id }) => id === "301")!, { name: "Other Lakeside" }),
    change: change("City", "Goa"),
    save: "Save",
    confirm: "Proceed",
  },
  {
    what: "a role, whose form lists all roles",
    begin: () => edit("enterprise-role-create", { id: "administrator" }),
    colleague: () => Object.assign(enterpriseRoles[0]!, { enterpriseRoleName: "Staff" }),
    change: change("Role Description", "Those who work here"),
    save: "Save",
    confirm: "Confirm",
  },
  {
    what: "questions, which are written to another address",
    begin: () => edit("view-security-question-maintenance", {}),
    colleague: () => Object.assign(questions[0]!, { question: "Where did you grow up?" }),
    async change() {
      await userEvent.click(screen.getAllByRole("button", { name: "Edit" })[1]!);
      await enter("Security Question", "What was your first car?");
      await press("Done");
    },
    save: "Save",
    confirm: "Confirm",
  },
  {
    what: "a package, whose review is a page of its own",
    begin: () => edit("review-limit-package", { action: "VIEW", id: "RETAIL_CAREFUL" }),
    colleague: () => Object.assign(limitPackages.find(({ key }) => key.id === "RETAIL_CAREFUL")!, { description: "Retail, Daily" }),
    change: change("Limit Package Description", "Retail Customers"),
    save: "Update",
    confirm: "Confirm",
  },
])(
  "a colleague's change of $what isn't undone, however often it is tried, until it was loaded again",
  async ({ begin, colleague, change, save, confirm }) => {
    await begin();
    const waiting = transactions.length;
    await screen.findByRole("button", { name: save });
    colleague();
    await change();
    for (let tries = 0; tries < 2; tries++) {
      await press(save);
      await press(confirm);
      expect(await screen.findByText(/Somebody else has changed this meanwhile/)).toBeVisible();
      history.back();
    }
    expect(transactions).toHaveLength(waiting);
    await screen.findByRole("button", { name: save });
    history.back();
    await waitFor(() => expect(screen.queryByRole("button", { name: save })).toBeNull());
    await press("Edit");
    await change();
    await press(save);
    await press(confirm);
    expect(await screen.findByText("Pending for Approval")).toBeVisible();
  },
);
