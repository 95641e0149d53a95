import type { AttachedDocument } from "@/records/trade-finance";
import { contents } from "../../data/contents";
import type { User } from "../../data/users";
import { today } from "../../server/clock";
import { refuse } from "../../server/refusal";

type Given = Pick<AttachedDocument, "contentId" | "remarks">;

/**
 * What a user attaches, as the bank keeps it: it knows the file and the day, and nobody attaches what others have sent. What was `held` before
 * stays as it is.
 */
export const attached = (user: User, documents: readonly Given[] = [], held: readonly AttachedDocument[] = []): AttachedDocument[] =>
  documents.map(({ contentId, remarks }) => {
    const same = held.find((document) => document.contentId.value === contentId.value);
    if (same) return { ...same, remarks };
    const content = contents.find((one) => one.contentId.value === contentId.value && one.owner === user.party.id.value);
    if (!content) refuse("PERN_TFD_0001", "This file isn't at the bank.");
    return {
      contentId: content.contentId,
      fileName: content.title,
      type: content.title.split(".").at(-1)!.toUpperCase(),
      remarks,
      date: today(),
    };
  });
