import { bundle } from "@/resources/bundle";

export const nls = bundle("open-instant-savings-account", {
  details: {
    cardHeading: "Open Savings Account Instant",
    cancel: "Cancel",
    confirm: "Proceed",
    popup: "You will be redirected to Open Instant Savings Account. Do you want to continue?",
    message1: "Proceed to Open Savings Account Instant",
  },
});
