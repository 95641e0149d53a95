import { bundle } from "@/resources/bundle";

export const nls = bundle("not-read", {
  failed: "This could not be read.",
  retry: "Try again",
});
