import { readOffer } from "@/components/origination/chosen-offer";
import { followUp } from "../follow-up";

/** What a card that was applied for takes over from others. */
export default followUp({ list: "balancetransfer", prepare: readOffer });
