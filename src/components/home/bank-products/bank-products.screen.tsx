import { Anchor } from "@mantine/core";
import { IconBuildingBank, IconCar, IconCash, IconCreditCard, IconHome, IconPigMoney } from "@tabler/icons-react";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { Card, CardGrid } from "@/framework/elements/api/display/card";
import { type ComponentParams, fromAddress, screen, viewModel } from "@/framework/screen";
import { fetchProductTiles, type ProductType } from "../catalogue";
import { nls } from "../catalogue.texts";

const icons = { CASA: IconBuildingBank, TERM_DEPOSITS: IconPigMoney, CREDIT_CARD: IconCreditCard, LOANS: IconCash };
const loanIcons: Record<string, typeof IconCar> = { AUTOMOBILE: IconCar, LOANS: IconHome };
const iconOf = ({ productClass, productType = "" }: ProductType) => loanIcons[productType] ?? icons[productClass];

const titles: Record<string, string> = nls.title;
const descriptions: Record<string, string> = nls.desc;

const bankProducts = ({ dashboard }: ComponentParams) =>
  viewModel({
    productTiles: reading(fetchProductTiles),
    opened() {
      if (!dashboard.isDashboard) dashboard.headerName = nls.products;
      this.productTiles.read();
    },
    /** Who has signed in needs no way there. */
    isVisitor: !dashboard.userData.userProfile,
    actionCardClick(productType: ProductType) {
      dashboard.loadComponent("product-groups", { productType });
    },
  });

/** What visitors and customers can open online, by kind. */
export default fromAddress(
  {},
  screen(bankProducts, (vm, dashboard) => (
    <>
      <CardGrid heading={nls.quickHeading}>
        <Loaded reading={vm.productTiles}>
          {(tiles) =>
            tiles.length ? (
              tiles.map((tile) => {
                const Icon = iconOf(tile);
                return (
                  <Card
                    key={tile.id}
                    title={titles[tile.id] ?? tile.id}
                    description={descriptions[tile.id]}
                    icon={<Icon />}
                    linkText={nls.knowMore}
                    onClick={() => vm.actionCardClick(tile)}
                  />
                );
              })
            ) : (
              <p>{nls.none}</p>
            )
          }
        </Loaded>
      </CardGrid>
      {vm.isVisitor && !dashboard.isDashboard && (
        <Anchor component="button" type="button" onClick={() => dashboard.switchModule("login")}>
          {nls.contlog}
        </Anchor>
      )}
    </>
  )),
  true,
);
