import { type Party, parties } from "../../data/parties";
import { refuse, say } from "../../server/refusal";
import { stored } from "../../server/state";
import type { Submission } from "./submissions";

/** Customers who have confirmed that they are co-applicants but aren't added yet, by submission number. */
export const confirmed = stored(() => new Map<string, Party>());

/** Finds a customer who can join an application. Companies and the primary applicant are refused. */
export function customerFor({ applicants, submissionId }: Submission, customerId: string): Party {
  const found = Object.values(parties).find(({ id }) => id.value === customerId);
  if (!found || found.isCompany || found === parties.bank) return refuse("PERN_COA_0001", "There is no customer with this ID.");
  const [primary] = applicants;
  const applies = primary?.partyId?.value === customerId;
  return applies
    ? refuse("PERN_COA_0002", say`This customer is already the primary applicant of application ${submissionId.value}.`)
    : found;
}
