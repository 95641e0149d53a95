/*
 * Shows four fixed offers in a carousel, one at a time on small devices and two on others. If
 * `shellDevice` is set, offers whose page can't be opened are left out and the others become links
 * within the app. Otherwise all four are ordinary links that carry the page's name in the address.
 */
import { device, shellDevice } from "@/base-models/device";
import { CardCarousel } from "@/framework/elements/api/display/card-carousel";
import { canOpen } from "@/framework/elements/api/links/offered";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { nls } from "../offers.texts";
import { Promotion } from "../promotion";

const { deposit, car, card, home } = nls.promotions;
/**
 * `page` is where an offer leads, and the view takes it out before it passes the rest to
 * `Promotion`. Three offers share a page, so the picture's name serves as the key and has to be
 * unique. `as const` keeps the page names as exact types instead of plain strings.
 */
const promotions = [
  { ...deposit, img: "offer-deposit.svg", page: "bank-products" },
  { ...car, img: "offer-car.svg", page: "bank-products" },
  { ...card, img: "offer-card.svg", page: "bank-products" },
  { ...home, img: "offer-home.svg", page: "tools-and-calculators" },
] as const;

/** The bank's own offers. Each opens its page in a new window or, in the phone app, in place. */
export default screen(
  () => ({}),
  () => (
    <CardCarousel label={nls.bankPromotionalOffers} perPage={device.small ? 1 : 2}>
      {shellDevice
        ? promotions
            .filter(({ page }) => canOpen(page))
            .map(({ page, ...promotion }) => (
              <ScreenLink key={promotion.img} to={page}>
                <Promotion {...promotion} />
              </ScreenLink>
            ))
        : promotions.map(({ page, ...promotion }) => (
            <a key={promotion.img} href={`/index.html?homeModule=home&homeComponent=${page}`} target="_blank" rel="noopener noreferrer">
              <Promotion {...promotion} />
            </a>
          ))}
    </CardCarousel>
  ),
);
