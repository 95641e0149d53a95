import { childScreen } from "@/framework/screen";
import type { EnteredInvoice } from "../invoice-entry";
import { InvoiceFields } from "../invoice-fields";

/** The fields of one invoice, on the record of whoever shows them. */
export default childScreen((invoice: EnteredInvoice) => <InvoiceFields invoice={invoice} saysNoPrograms />);
