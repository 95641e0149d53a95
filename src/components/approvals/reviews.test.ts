import { loadAreas } from "@sandbox/bank";
import { hasAspect, tasks } from "@sandbox/data/tasks";
import { expect, test } from "vitest";
import { hasReview } from "./reviews";

/** True for the tasks of files. Files and their records have one review for each kind, not for each task. */
const isFile = (id: string) => /^FU_[FN]_/.test(id);
const fileKinds = ["BULK_FILE", "NON_FINANCIAL_BULK_FILE", "BULK_RECORD", "NON_FINANCIAL_BULK_RECORD", "BULK_RECORD_ADMIN"];

test("every task that can need approval has a review for the approver", async () => {
  await loadAreas();
  const blind = tasks.filter(({ id }) => hasAspect(id, "approval") && !hasReview(id) && !isFile(id));
  expect(blind.map(({ id, name }) => `${id} ${name}`)).toEqual([]);
  expect(fileKinds.filter((kind) => !hasReview(kind))).toEqual([]);
});
