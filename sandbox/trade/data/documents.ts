import type { AttachedDocument } from "@/records/trade-finance";
import { contents } from "../../data/contents";
import type { User } from "../../data/users";
import { today } from "../../server/clock";
import { refuse } from "../../server/refusal";

type Given = Pick<AttachedDocument, "contentId" | "remarks">;

/**
 * The documents that a user attaches, as stored at the bank, which adds the file's name, type and date. Refused if a file isn't the
 * company's own.
 * Of documents that were attached before, only the remarks change.
 */
export const attached = (user: User, documents: readonly Given[] = [], held: readonly AttachedDocument[] = []): AttachedDocument[] =>
  documents.map(({ contentId, remarks }) => {
    const same = held.find((document) => document.contentId.value === contentId.value);
    if (same) return { ...same, remarks };
    const content = contents.find((one) => one.contentId.value === contentId.value && one.owner === user.party.id.value);
    if (!content) refuse("PERN_TFD_0001", "This file is missing. Please upload it again.");
    return {
      contentId: content.contentId,
      fileName: content.title,
      type: content.title.split(".").at(-1)!.toUpperCase(),
      remarks,
      date: today(),
    };
  });
