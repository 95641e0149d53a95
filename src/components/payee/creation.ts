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
 * A payee is kept by the bank before its review and counts once it is confirmed. Whoever turns back leaves nothing behind: the payee is
 * withdrawn, with the group that was made for it. `refused` hears why the bank hasn't taken a payee.
 */
export function creation(joined?: string, refused?: (error: unknown) => void) {
  const isCorporate = configuration.userSegment === "CORP";
  let prepared: PayeePlace | null = null;
  let isNew = false;
  return {
    /** Companies have a group for each payee; private customers may add one to a group. */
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
    async withdraw(): Promise<void> {
      if (!prepared) return;
      const place = prepared;
      prepared = null;
      if ((await readPayee(place)).status === "ACT") return;
      await withdrawPayee(place);
      if (isNew) await deletePayeeGroup(place.groupId);
    },
    /** The payee is the bank's now. */
    confirmed(): void {
      prepared = null;
    },
  };
}

/** What is known already of a payee that is edited: its form waits for it. A new one's is there at once. */
export function readPlacedPayee(place: PayeePlace | undefined, fill: (payee: Payee) => void): Reading<Payee | true> {
  const known = reading(
    async (): Promise<Payee | true> => (place ? readPayee(place) : true),
    (payee) => payee !== true && fill(payee),
  );
  if (!place) known.value = true;
  return known;
}
