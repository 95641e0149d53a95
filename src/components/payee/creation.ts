import { type Reading, reading } from "@/base-models/calls/reading";
import { configuration } from "@/base-models/constants/constants";
import {
  addPayee,
  createPayeeGroup,
  deletePayeeGroup,
  type Payee,
  type PayeePlace,
  type PayeeType,
  readPayee,
  withdrawPayee,
} from "@/records/payees";

/**
 * Adds payees. The bank stores a payee before the review, but they only count once they are confirmed. If the user goes back, the payee is
 * withdrawn, together with a group that was created for them. `refused` receives the error if the bank doesn't accept a payee.
 */
export function creation(joined?: string, refused?: (error: unknown) => void) {
  const isCorporate = configuration.userSegment === "CORP";
  let prepared: PayeePlace | null = null;
  let isNew = false;
  return {
    /** Companies have a group for each payee. Private customers can also add a payee to an existing group. */
    async create(payeeType: PayeeType, nickName: string, contentId: string, payload: object): Promise<PayeePlace> {
      isNew = isCorporate || !joined;
      const groupId = isNew ? await createPayeeGroup(nickName, contentId) : joined!;
      try {
        const payeeId = await addPayee(groupId, payeeType, payload);
        prepared = { groupId, payeeId, payeeType };
        return prepared;
      } catch (error) {
        if (isNew) await deletePayeeGroup(groupId);
        refused?.(error);
        throw error;
      }
    },
    /** `isTaken` is for a confirmation that may be pending. It returns true if the bank has, or may have, confirmed the payee. */
    async withdraw(isTaken?: Promise<boolean>): Promise<void> {
      if (!prepared) return;
      const place = prepared;
      prepared = null;
      if (await isTaken) return;
      if ((await readPayee(place)).status === "ACT") return;
      await withdrawPayee(place);
      if (isNew) await deletePayeeGroup(place.groupId);
    },
  };
}

/** Reads an existing payee, for whose details the form waits, and passes them to `fill`. The form for a new payee is ready at once. */
export function readPlacedPayee(place: PayeePlace | undefined, fill: (payee: Payee) => void): Reading<Payee | true> {
  const known = reading(
    async (): Promise<Payee | true> => (place ? readPayee(place) : true),
    (payee) => payee !== true && fill(payee),
  );
  if (!place) known.value = true;
  return known;
}
