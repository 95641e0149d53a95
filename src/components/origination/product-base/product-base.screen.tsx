import { fromAddress } from "@/framework/screen";
import { journey } from "../journey";

/** The application for a product from the catalogue. The links that applicants send to each other also lead here. */
export default fromAddress({ context: /\w+/, regRefNo: /\w+/ }, journey(), true);
