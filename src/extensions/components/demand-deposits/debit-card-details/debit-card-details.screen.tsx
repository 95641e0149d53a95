import { detailsScreen } from "@/components/demand-deposits/debit-card-details/debit-card-details.screen";
import { atOnce } from "../blocks";

export default detailsScreen(atOnce);
