import { useEffect, useState } from "react";

/** Whether the page is scrolled by so many pixels or more. */
export function useScrolled(from: number): boolean {
  const [isScrolled, setScrolled] = useState(false);
  useEffect(() => {
    const scrolled = () => setScrolled(window.scrollY >= from);
    scrolled();
    window.addEventListener("scroll", scrolled, { passive: true });
    return () => window.removeEventListener("scroll", scrolled);
  }, [from]);
  return isScrolled;
}
