import type { ConfirmScreen } from "@/framework/elements/api/confirm-screen/view-model";

/** What the customer does next with the app for codes. */
export default ({ screen }: { screen: ConfirmScreen }) =>
  (screen.params.customFields as { next: string[] }).next.map((text) => <p key={text}>{text}</p>);
