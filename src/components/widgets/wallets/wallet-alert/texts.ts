import { bundle } from "@/resources/bundle";

export const nls = bundle("wallet-alert", { requests: "Requests for Money", none: "Nobody has asked you for money." });
