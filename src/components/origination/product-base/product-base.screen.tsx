import { fromAddress } from "@/framework/screen";
import { journey } from "../journey";

/** Where a product that was chosen in the catalogue is applied for. */
export default fromAddress({ context: /\w+/ }, journey(), true);
