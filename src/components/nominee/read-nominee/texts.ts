import { bundle } from "@/resources/bundle";

export const nls = bundle("read-nominee", {
  modify: "Modify",
  question: "Are you sure you want to delete {nomineeName} ?",
});
