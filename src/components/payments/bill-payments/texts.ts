import { bundle } from "@/resources/bundle";

export const nls = bundle("review-bill-payments", { header: "Bill Payment Details", payTo: "Pay to" });
