import { Button } from "@mantine/core";
import { nls } from "@/extensions/components/mobile-banking/mobilebankingregistration.texts";
import { useDashboard } from "@/framework/component";

/** The way on for who comes to change something about mobile banking, and hasn't got it. */
export function ToRegistration() {
  const dashboard = useDashboard();
  return (
    <Button size="md" mt="lg" onClick={() => dashboard.loadComponent("mobile-banking-registration")}>
      {nls.mobreg.mobile}
    </Button>
  );
}
