import { bundle } from "@/resources/bundle";

export const nls = bundle("limits", {
  heading: "Limits",
  total: "Most that the wallet can hold",
  debit: "Most that it pays at once",
  credit: "Most that it takes at once",
});
