import { Carousel, type CarouselProps } from "@mantine/carousel";
import { VisuallyHidden } from "@mantine/core";
import { Children, type ReactNode, useEffect, useState } from "react";
import { format } from "@/base-models/formatters";
import { nls } from "@/resources/nls/table";
import styles from "./card-carousel.module.css";

interface Props {
  /** A name for the cards, which only screen readers read. */
  label: string;
  /** How many cards are shown at once. By default as many as fit. */
  perPage?: number;
  children: ReactNode;
}

type Strip = Parameters<NonNullable<CarouselProps["getEmblaApi"]>>[0];

/** Shows cards side by side. The user can move to those that don't fit. */
export const CardCarousel = ({ label, perPage, children }: Props) => {
  const [strip, setStrip] = useState<Strip>();
  const [page, setPage] = useState("");
  const [, setPages] = useState(0);
  // The library updates its arrows only when the carousel is rendered, but not when the window becomes too narrow for all cards. This
  // renders it then.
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
