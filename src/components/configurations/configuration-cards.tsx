/*
 * Draws the cards that lead to the configuration screens. The bank's menu decides which cards
 * appear and in which order; the texts, icons and targets are defined here.
 */
import { IconAdjustments, IconListSearch, IconSettings } from "@tabler/icons-react";
import { baseService } from "@/base-models/service-base";
import { useDashboard } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Card, CardGrid } from "@/framework/elements/api/display/card";
import { nls } from "./configurations.texts";

type CardId = keyof typeof nls.cards;

const fetchMenuList = (): Promise<{ menus: { id: string }[] }> => baseService.fetchJSON({ url: "menuList" });

/**
 * The `Record` type demands an entry for each card in the texts, so a card that is added there
 * without a target doesn't compile.
 */
const ways: Record<CardId, { name: "categories-home" | "description-search" | "system-configuration-home"; Icon: typeof IconSettings }> = {
  AllConfigurations: { name: "categories-home", Icon: IconSettings },
  AdvancedConfigurations: { name: "description-search", Icon: IconListSearch },
  MandatoryConfigurations: { name: "system-configuration-home", Icon: IconAdjustments },
};
/**
 * The menu may contain IDs that have no card. This check drops them before their target is looked
 * up, and narrows the type for that lookup.
 */
const isKnown = (id: string): id is CardId => id in ways;

/** Links to the bank's configuration, for its own page and for the administrators' home page. */
export function ConfigurationCards() {
  const dashboard = useDashboard();
  const menu = useReading(fetchMenuList);
  return (
    <Loaded reading={menu}>
      {({ menus }) => (
        <CardGrid>
          {menus
            .map(({ id }) => id)
            .filter(isKnown)
            .map((id) => {
              const { name, Icon } = ways[id];
              return <Card key={id} {...nls.cards[id]} icon={<Icon />} onClick={() => dashboard.loadComponent(name)} />;
            })}
        </CardGrid>
      )}
    </Loaded>
  );
}
