import { bundle } from "@/resources/bundle";

export const nls = bundle("bank-cheque-details", { messages: { digits: "Enter Cheque Number, upto a maximum of 12 digits" } });
