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
  /** The country in whose states products differ. If it's given, visitors must choose their state of residence before they can continue. */
  country?: string;
  /** True if visitors are asked for their state of residence each time they choose a type of product, as no later page asks for it. */
  asksEachTime?: boolean;
  /** The types of loans that can be applied for here. */
  loans?: readonly string[];
  /** True if products other than loans can be applied for, too. */
  accounts?: boolean;
  /** True if visitors see the bank's message if the products can't be read. */
  saysWhy?: boolean;
  /** Called with the product type that was chosen. By default, opens its products. */
  choose?: (productType: ProductType, dashboard: DashboardContext) => unknown;
}

const showGroups = (productType: ProductType, dashboard: DashboardContext) => dashboard.loadComponent("product-groups", { productType });

/** The types of products that visitors and customers can apply for online. */
export const bankProducts = ({
  country,
  asksEachTime,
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
        /** The product type that was chosen, while the user is asked for the state of residence. */
        chosen: null as ProductType | null,
        livesElsewhere: false,
        /** True if the user isn't logged in. There is then a link to the login. */
        isVisitor: !dashboard.userData.userProfile,
        actionCardClick(productType: ProductType) {
          if (!country) return choose(productType, dashboard);
          return readThen(readResidence, (isAllowed) => {
            this.livesElsewhere = !isAllowed;
            if (!isAllowed) return;
            if (residence.known || (residence.state && !asksEachTime)) return choose(productType, dashboard);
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

/** The placeholder for the tiles. The content below waits for them, since only the bank knows how many there are. */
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
