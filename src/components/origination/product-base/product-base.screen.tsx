import { fromAddress } from "@/framework/screen";
import { journey } from "../journey";

/** Where a product that was chosen in the catalogue is applied for, and where the links lead that applicants send each other. */
export default fromAddress({ context: /\w+/, regRefNo: /\w+/ }, journey(), true);
