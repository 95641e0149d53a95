import { bundle } from "@/resources/bundle";

export const nls = bundle("orientation", {
  ahead: "What lies ahead",
  papers: "Have a photo or scan of these papers ready: {papers}.",
  papersLater: "Once you have sent your application, the bank asks for a photo or scan of these papers: {papers}.",
  identity: "proof of identity",
  income: "proof of income",
  known: "What the bank knows of you is filled in already. You check it, and add what is missing.",
  registers: "Before you send it, you register with your e-mail address and a password. With these you can follow it.",
  saved: "Each step is kept once you continue. To stop and go on later, choose “Save for Later”.",
  start: "Start your Application",
});
