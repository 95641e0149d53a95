import { screenOf } from "@/framework/screen";
import type { EnteredInvoice } from "../invoice-entry";
import { InvoiceFields } from "../invoice-fields";

/** The fields of one invoice, on the record of whoever shows them. */
export default screenOf((invoice: EnteredInvoice) => <InvoiceFields invoice={invoice} saysNoPrograms />);
