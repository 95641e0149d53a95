import { wrappedComponent } from "@/framework/wrapped-component";

export default await wrappedComponent("message-base", "mailbox");
