import { Button } from "@mantine/core";
import { useDashboard } from "@/framework/component";
import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "./texts";

function Advice() {
  const dashboard = useDashboard();
  return (
    <Button size="md" variant="default" onClick={() => dashboard.loadNamed("life-insurance")}>
      {nls.advice}
    </Button>
  );
}

/** Links to the insurer's plans, and to a request for a call by an advisor. */
export default portalScreen(nls.header, nls.plans, nls, [{ about: nls.adviceAbout, link: <Advice /> }]);
