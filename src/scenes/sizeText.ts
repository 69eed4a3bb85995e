const KILO = 1024;

const cutToTenths = (size: number) => Math.floor(size * 10) / 10;

/** A download's size as it is offered: "488.2kb", "4.7M". */
export function sizeText(bytes: number): string {
  const kilobytes = bytes / KILO;
  return kilobytes > KILO ? `${cutToTenths(kilobytes / KILO)}M` : `${cutToTenths(kilobytes)}kb`;
}
