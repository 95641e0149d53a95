import { Carousel, type CarouselProps } from "@mantine/carousel";
import { VisuallyHidden } from "@mantine/core";
import { Children, type ReactNode, useEffect, useState } from "react";
import { format } from "@/base-models/formatters";
import { nls } from "@/resources/nls/table";
import styles from "./card-carousel.module.css";

interface Props {
  /** What the cards are. It is read out, not shown. */
  label: string;
  /** How many are shown at once; as many as there is room for unless given. */
  perPage?: number;
  children: ReactNode;
}

type Strip = Parameters<NonNullable<CarouselProps["getEmblaApi"]>>[0];

/** Cards side by side, with the way to those that there is no room for. */
export const CardCarousel = ({ label, perPage, children }: Props) => {
  const [strip, setStrip] = useState<Strip>();
  const [page, setPage] = useState("");
  const [, setPages] = useState(0);
  // The library shows its arrows anew only with the strip, not once a window has become too narrow for all cards.
  useEffect(() => {
    const count = () => setPages(strip!.scrollSnapList().length);
    strip?.on("reInit", count);
    return () => void strip?.off("reInit", count);
  }, [strip]);
  return (
    <>
      <Carousel
        aria-label={label}
        classNames={styles}
        style={{ "--shown": perPage }}
        emblaOptions={{ align: "start", slidesToScroll: "auto", direction: document.documentElement.dir === "rtl" ? "rtl" : "ltr" }}
        previousControlProps={{ "aria-label": nls.previous }}
        nextControlProps={{ "aria-label": nls.next }}
        controlSize={36}
        getEmblaApi={setStrip}
        onSlideChange={(at) => setPage(format(nls.count, { count: at + 1, total: strip!.scrollSnapList().length }))}
      >
        {Children.map(children, (card, at) => (
          <Carousel.Slide aria-label={format(nls.count, { count: at + 1, total: Children.count(children) })}>{card}</Carousel.Slide>
        ))}
      </Carousel>
      <VisuallyHidden aria-live="polite">{page}</VisuallyHidden>
    </>
  );
};
