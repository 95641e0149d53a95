import { entry } from "@/components/widgets/dashboard/account-aggregator/entry";
import { nls } from "@/resources/nls/link-account";

export default entry(nls.linkmoreAccount);
