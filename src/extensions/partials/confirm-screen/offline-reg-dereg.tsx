import type { ConfirmScreen } from "@/framework/elements/api/confirm-screen/view-model";

/** Shows the customer's next steps with the app for one-time passwords. */
export default ({ screen }: { screen: ConfirmScreen }) =>
  (screen.params.customFields as { next: string[] }).next.map((text) => <p key={text}>{text}</p>);
