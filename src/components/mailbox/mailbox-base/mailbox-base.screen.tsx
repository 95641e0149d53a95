/*
 * Wraps the message-base component of the mailbox family as a screen.
 */
import { wrappedComponent } from "@/framework/wrapped-component";

export default wrappedComponent("message-base", "mailbox");
