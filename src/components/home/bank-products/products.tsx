import { Anchor, Skeleton } from "@mantine/core";
import { IconBuildingBank, IconCar, IconCash, IconCreditCard, IconHome, IconPigMoney } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { readThen } from "@/base-models/calls/read-then";
import { reading } from "@/base-models/calls/reading";
import type { DashboardContext } from "@/framework/dashboard-context";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useCall } from "@/framework/elements/api/calls/use-call";
import { Card, CardGrid } from "@/framework/elements/api/display/card";
import { useReportLoading } from "@/framework/elements/api/fields/validation-group";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { ProductType } from "@/records/products";
import { fetchProductTiles } from "../catalogue";
import { nls } from "../catalogue.texts";
import { readResidence, residence } from "../residence";
import { ResidenceWindow, WrongState } from "../residence-fields";

const icons = { CASA: IconBuildingBank, TERM_DEPOSITS: IconPigMoney, CREDIT_CARD: IconCreditCard, LOANS: IconCash };
const loanIcons: Record<string, typeof IconCar> = { AUTOMOBILE: IconCar, AUTOLOANFLL: IconCar, LOANS: IconHome };
const iconOf = ({ productClass, productType = "" }: ProductType) => loanIcons[productType] ?? icons[productClass];

const titles: Record<string, string> = nls.title;
const descriptions: Record<string, string> = nls.desc;

interface Settings {
  /** The country in whose states products differ: nobody goes on who hasn't said in which he lives. */
  country?: string;
  /** A visitor is asked for his state with each choice: no other page does. */
  asksAnew?: boolean;
  /** The loans that can be applied for here, by their types. */
  loans?: readonly string[];
  /** Whether anything but loans can be. */
  accounts?: boolean;
  /** Whether the visitor reads what the bank says where it can't tell its products. */
  saysWhy?: boolean;
  /** Leads on from a kind that was chosen; to its products unless given. */
  choose?: (productType: ProductType, dashboard: DashboardContext) => unknown;
}

const showGroups = (productType: ProductType, dashboard: DashboardContext) => dashboard.loadComponent("product-groups", { productType });

/** What visitors and customers can open online, by kind. */
export const bankProducts = ({
  country,
  asksAnew,
  loans = ["AUTOMOBILE", "PERSONAL_LOAN", "LOANS"],
  accounts = true,
  saysWhy = false,
  choose = showGroups,
}: Settings = {}) =>
  screen(
    ({ dashboard }: ComponentParams) =>
      viewModel({
        productTiles: reading(async () => {
          const sold = ({ productClass, productType = "" }: ProductType) =>
            productClass === "LOANS" ? loans.includes(productType) : accounts && productClass in icons;
          return (await fetchProductTiles(saysWhy)).filter(sold);
        }),
        /** What was chosen before the state of residence. */
        chosen: null as ProductType | null,
        livesElsewhere: false,
        /** Whoever has signed in needs no way there. */
        isVisitor: !dashboard.userData.userProfile,
        actionCardClick(productType: ProductType) {
          if (!country) return choose(productType, dashboard);
          return readThen(readResidence, (isAllowed) => {
            this.livesElsewhere = !isAllowed;
            if (!isAllowed) return;
            if (residence.known || (residence.state && !asksAnew)) return choose(productType, dashboard);
            this.chosen = productType;
          });
        },
        async goOn() {
          await choose(this.chosen!, dashboard);
          this.chosen = null;
        },
        stay() {
          this.chosen = null;
          this.livesElsewhere = false;
        },
      }),
    (vm, dashboard) => (
      <>
        <CardGrid heading={nls.quickHeading}>
          <Loaded reading={vm.productTiles} placeholder={<TilesToCome />}>
            {(tiles) =>
              tiles.length ? tiles.map((tile) => <Tile key={tile.id} tile={tile} onChoose={vm.actionCardClick} />) : <p>{nls.none}</p>
            }
          </Loaded>
        </CardGrid>
        {vm.isVisitor && !dashboard.isDashboard && (
          <Anchor component="button" type="button" onClick={() => dashboard.switchModule("login")}>
            {nls.contlog}
          </Anchor>
        )}
        {country && vm.chosen && <ResidenceWindow country={country} onChosen={vm.goOn} onClose={vm.stay} />}
        {vm.livesElsewhere && <WrongState onClose={vm.stay} />}
      </>
    ),
    { heading: () => nls.products, reads: "productTiles" },
  );

/** What stands below the tiles waits for them: how many there are, only the bank knows. */
function TilesToCome() {
  useReportLoading(true);
  return <Skeleton h="6rem" />;
}

const Tile = observer(({ tile, onChoose }: { tile: ProductType; onChoose: (tile: ProductType) => unknown }) => {
  const [choose] = useCall(onChoose);
  const Icon = iconOf(tile);
  return (
    <Card
      title={titles[tile.id] ?? tile.id}
      description={descriptions[tile.id]}
      icon={<Icon />}
      linkText={nls.knowMore}
      onClick={() => choose(tile)}
    />
  );
});
