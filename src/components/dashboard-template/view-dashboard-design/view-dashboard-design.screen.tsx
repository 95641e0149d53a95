import { type ComponentParams, screen } from "@/framework/screen";
import { HomeView } from "./home-view";
import { TemplateView } from "./template-view";

interface Params {
  /** The ID of a template. Without one, the user's own home page is shown. */
  dashboardId?: string;
}

/** A template or the user's home page, as stored at the bank. */
export default screen(
  ({ params }: ComponentParams<Params>) => params,
  ({ dashboardId }) => (dashboardId ? <TemplateView dashboardId={dashboardId} /> : <HomeView />),
);
