import { bundle } from "@/framework/nls";

export const nls = bundle("bank-read-nominee", { question: "Are you sure you want to delete the Nomination?" });
