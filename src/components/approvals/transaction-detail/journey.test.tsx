/*
 * Checks the icons that Journey draws for its three stages. Each case combines an approval status,
 * processing details and past steps, renders the component, and reads the icon names back from the
 * page in document order, which is the order initiation, approval, completion.
 */
import { expect, test } from "vitest";
import type { Transaction } from "@/records/transactions";
import { show } from "@/test/show";
import { Journey } from "./journey";

/**
 * All steps share one date, so within a case the actions must differ to keep Journey's keys
 * unique.
 */
const step = (action: string) => ({ action, date: "2027-03-20T10:00:00Z", firstName: "Divya" });

test.each<[string, Transaction["approvalDetails"]["status"], Transaction["processingDetails"], string[], string]>([
  ["awaits its second approval", "PENDING_APPROVAL", { status: "P" }, ["INITIATE", "APPROVE"], "check clock clock"],
  ["needed no approval", "APPROVED", { status: "S", currentStep: "exec" }, ["INITIATE", "PROCESS"], "check check check"],
  ["was approved, and refused by the host", "APPROVED", { status: "F", currentStep: "exec" }, ["INITIATE", "APPROVE"], "check check x"],
  ["has expired", "EXPIRED", { status: "F", currentStep: "approval" }, ["INITIATE"], "check x x"],
])("the journey of a request that %s marks stages as done, failed or still to come", (_, status, processingDetails, steps, marks) => {
  const transaction = {
    transactionId: "1",
    valueDate: "2027-03-20",
    approvalDetails: { status, countOfApprovals: 0 },
    processingDetails,
    steps: steps.map(step),
  };
  show(<Journey transaction={transaction as unknown as Transaction} />);
  // The hyphen after "tabler-icon" makes the pattern skip the bare class and capture only the
  // name, such as "check".
  const icons = [...document.querySelectorAll("svg")].map((icon) => /tabler-icon-(\w+)/.exec(icon.getAttribute("class") ?? "")?.[1]);
  expect(icons.join(" ")).toBe(marks);
});
