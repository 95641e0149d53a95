import { useDashboard } from "@/framework/component";
import { Card, CardGrid } from "@/framework/elements/api/display/card";
import { type ModuleId, modules } from "./modules";

interface Props {
  ids: readonly ModuleId[];
  /** Names of the modules, if they differ from the usual ones. */
  names?: Record<ModuleId, string>;
  /** The customer's user for whom the bank's staff choose alerts. Undefined if users choose for themselves. */
  userId?: string;
}

/** Cards that open the alerts of each module. */
export function ModuleCards({ ids, names, userId }: Props) {
  const dashboard = useDashboard();
  return (
    <CardGrid>
      {ids.map((id) => {
        const module = modules.find((one) => one.id === id);
        return (
          module && (
            <Card
              key={id}
              title={names?.[id] ?? module.label}
              icon={<module.Icon aria-hidden />}
              onClick={() => dashboard.loadComponent("alerts-subscription", { moduleId: id, userId })}
            />
          )
        );
      })}
    </CardGrid>
  );
}
