/*
 * Opens four different forms, makes a choice, ticks the agreement and then makes another choice,
 * which has to empty the box. Each row of the table supplies the form's name, its parameters if it
 * needs them, the two choices and the label of the box.
 */
import { debitCards } from "@sandbox/data/cards";
import { handOver } from "@sandbox/payments/data/handed-payments";
import { screen, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { choose, open, pick, tick } from "@/test/open";

const cardOf = (accountNo: string) => ({ ...debitCards.find(({ accountId }) => accountId.value === accountNo)! });
const handOverMandate = () => handOver("EMANDATE", { fldMerchRefNbr: "T100", fldTxnAmt: "100", fldTxnScAmt: "0" });

test.each([
  {
    name: "credit-card-closure",
    first: () => choose("Select a Card :", "4121"),
    other: () => choose("Select a Card :", "4147"),
    box: "I Agree",
  },
  {
    name: "upgrade-card",
    params: () => cardOf("100100004121"),
    first: () => pick("Platinum Debit Card"),
    other: () => pick("Coral Debit Card"),
    box: /^I accept/,
  },
  {
    name: "cheque-book-request",
    first: () => choose("Address Type", "Residence"),
    other: () => pick("Branch Near Me"),
    box: /^Cheque book requested/,
  },
  {
    name: "epi-transaction",
    // Being a function, this hands the mandate over when the test runs, not while the table is
    // built.
    params: () => ({ epiRefId: handOverMandate().epiRefId }),
    first: () => choose("Select Account", "4121"),
    other: () => choose("Select Account", "4122"),
    box: /^Accept Terms/,
  },
])("$name: another choice unticks what the user has agreed to", async ({ name, params = () => ({}), first, other, box }) => {
  await open(name, { params: params() });
  await first();
  await tick(box);
  // Without this check, a box that was never ticked would pass the test, too.
  expect(screen.getByRole("checkbox", { name: box })).toBeChecked();
  await other();
  await waitFor(() => expect(screen.getByRole("checkbox", { name: box })).not.toBeChecked());
});
