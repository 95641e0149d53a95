import { bundle } from "@/resources/bundle";

export const nls = bundle("goals", {
  header: "Achieve your Dream with us",
  proceed: "Proceed",
});
