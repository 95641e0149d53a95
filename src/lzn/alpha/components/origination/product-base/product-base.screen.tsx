/*
 * Opens the origination journey for addresses with a `context` and a `regRefNo`.
 */
import { journey } from "@/components/origination/journey";
import { fromAddress } from "@/framework/screen";

export default fromAddress({ context: /\w+/, regRefNo: /\w+/ }, journey({ flows: "alpha-flows", plain: true, wholeKeys: true }), true);
