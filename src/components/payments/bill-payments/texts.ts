import { bundle } from "@/framework/nls";

export const nls = bundle("review-bill-payments", { header: "Bill Payment Details", payTo: "Pay to" });
