import { bundle } from "@/resources/bundle";

export const nls = bundle("downloads", {
  wholeList: "The download holds the whole list, not only what was found.",
});
