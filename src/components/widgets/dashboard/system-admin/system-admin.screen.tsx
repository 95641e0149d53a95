import { screen } from "@/framework/screen";

/** A place on administrators' dashboards that the bank's own style sheet may fill. */
export default screen(
  () => ({}),
  () => <div className="system-admin" />,
);
