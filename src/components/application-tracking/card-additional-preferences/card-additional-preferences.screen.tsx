import { readOffer } from "@/components/origination/chosen-offer";
import { followUp } from "../follow-up";

/** The page on which the applicant chooses the cards' designs, their delivery and the membership programme. */
export default followUp({ list: "cardpreferences", prepare: readOffer });
