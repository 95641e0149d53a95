import { readOffer } from "@/components/origination/chosen-offer";
import { followUp } from "../follow-up";

/** The page on which the applicant transfers balances from other cards to the new one, after the submission. */
export default followUp({ list: "balancetransfer", prepare: readOffer });
