import { childScreen } from "@/framework/screen";
import type { EnteredInvoice } from "../invoice-entry";
import { InvoiceFields } from "../invoice-fields";

/** The fields of one invoice. They edit the record of the screen that embeds them. */
export default childScreen((invoice: EnteredInvoice) => <InvoiceFields invoice={invoice} saysNoPrograms />);
