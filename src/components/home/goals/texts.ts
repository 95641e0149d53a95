import { bundle } from "@/framework/nls";

export const nls = bundle("goals", {
  header: "Achieve your Dream with us",
  proceed: "Proceed",
});
