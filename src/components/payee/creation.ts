import { configuration } from "@/framework/constants/constants";
import { addRecipient, createPayeeGroup, deletePayeeGroup, type Payee, type PayeeType, placeOf, readPayee, withdrawPayee } from "./payees";

/**
 * A payee is kept by the bank before its review and counts once it is confirmed. Whoever turns back leaves nothing behind: the payee is
 * withdrawn, with the group that was made for it.
 */
export function creation(joined?: string) {
  const isCorporate = configuration.userSegment === "CORP";
  let prepared: Payee | null = null;
  let isNew = false;
  return {
    /** Companies have a group for each payee; private customers may add one to a group. */
    async create(payeeType: PayeeType, nickName: string, contentId: string, payload: object): Promise<Payee> {
      isNew = isCorporate || !joined;
      const groupId = isNew ? await createPayeeGroup(nickName, contentId) : joined!;
      try {
        const payeeId = await addRecipient(groupId, payeeType, payload);
        prepared = await readPayee({ groupId, payeeId, payeeType });
        return prepared;
      } catch (error) {
        if (isNew) await deletePayeeGroup(groupId);
        throw error;
      }
    },
    async withdraw(): Promise<void> {
      if (!prepared) return;
      const place = placeOf(prepared);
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
