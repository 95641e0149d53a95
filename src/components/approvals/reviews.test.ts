import { loadAreas } from "@sandbox/bank";
import { hasAspect, tasks } from "@sandbox/data/tasks";
import { expect, test } from "vitest";
import { hasReview } from "./reviews";

/** Files and their records have many tasks and are shown by their kind. */
const isFile = (id: string) => /^FU_[FN]_/.test(id);
const fileKinds = ["BULK_FILE", "NON_FINANCIAL_BULK_FILE", "BULK_RECORD", "NON_FINANCIAL_BULK_RECORD", "BULK_RECORD_ADMIN"];

test("whatever can wait for approval can be read by its approver", async () => {
  await loadAreas();
  const blind = tasks.filter(({ id }) => hasAspect(id, "approval") && !hasReview(id) && !isFile(id));
  expect(blind.map(({ id, name }) => `${id} ${name}`)).toEqual([]);
  expect(fileKinds.filter((kind) => !hasReview(kind))).toEqual([]);
});
