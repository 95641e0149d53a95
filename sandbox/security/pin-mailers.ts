/*
 * Makes batches of PIN letters for a branch and marks them as printed. Both steps and the list
 * work on the `batches` array, where the flag `printed` moves a batch from waiting to done. A
 * printed batch isn't removed; it just no longer appears in its branch's list.
 */
import type { PinBatch } from "@/records/password-kits";
import { branches } from "../data/branches";
import { digits } from "../server/digits";
import { findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, patch, post, task } from "../server/resource";
import { listOf } from "../server/shape";
import { stored } from "../server/state";

interface Batch extends PinBatch {
  /**
   * Kept for the list's filter and taken out of the rows that it returns.
   */
  printed: boolean;
}

/** Letters with PINs, made for a branch and printed together. */
const batches = stored((): Batch[] => []);

/**
 * Has the members of a listed batch, so the screen can send its rows back as they are. Printing
 * uses only the `batchId`.
 */
const batch = { batchId: "text", branchId: "text", branchName: "text", "createdBy?": "text" } as const;

export default by(
  ["ADMIN"],
  [
    get("cz/v1/pinMailer/getBatchList", ({ query }) => ({
      batchList: batches
        .filter(({ branchId, printed }) => branchId === query.get("idBranch") && !printed)
        .map(({ printed: _, ...shown }) => shown),
    })),
    task(
      "UM_M_PMG",
      "Generate Pin",
      post("cz/v1/pinMailer/generate", { branchId: "text", branchName: "text" }, ({ user, body }) => {
        // Called just for its refusal of an unknown branch; the name is stored as it was sent.
        findOrRefuse(branches, body.branchId);
        // The ID is filled up with zeros to eight characters, so `4711` becomes `00004711`.
        const made = { ...body, batchId: digits(4).padStart(8, "0"), createdBy: user.userName, printed: false };
        batches.unshift(made);
        return { batchId: made.batchId, branchId: made.branchId, branchName: made.branchName };
      }),
      { approval: false },
    ),
    task(
      "UM_M_PMP",
      "Print Pin",
      patch("cz/v1/pinMailer/print", { listRequestDTO: listOf(batch) }, ({ body }) => {
        // Without this test an empty list would skip the loop and look like a success.
        if (!body.listRequestDTO.length) refuse("PERN_PIN_0001", "Please select atleast one batch");
        // Changes the stored batch, not the sent copy. Printing a batch again is accepted and
        // leaves the flag as it is.
        for (const { batchId } of body.listRequestDTO) findOrRefuse(batches, batchId, "batchId").printed = true;
      }),
      { approval: false },
    ),
  ],
);
