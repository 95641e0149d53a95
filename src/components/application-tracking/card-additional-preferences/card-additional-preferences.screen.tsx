import { readOffer } from "@/components/origination/chosen-offer";
import { followUp } from "../follow-up";

/** What the cards of an application look like, where they are sent, and to which membership they belong. */
export default followUp({ list: "cardpreferences", prepare: readOffer });
