import { type ComponentParams, screen } from "@/framework/screen";
import { HomeView } from "./home-view";
import { TemplateView } from "./template-view";

interface Params {
  /** A template's. Without one, the user's own home is shown. */
  dashboardId?: string;
}

/** A dashboard as the bank keeps it. */
export default screen(
  ({ params }: ComponentParams<Params>) => params,
  ({ dashboardId }) => (dashboardId ? <TemplateView dashboardId={dashboardId} /> : <HomeView />),
);
