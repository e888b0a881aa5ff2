import { calcSellersAmount, type VerifyLine, type VerifyTechnician } from '../lines'

/** Who has served a line, and for which part of its hand fee. */

/** Alone one shares with nobody, and gets it all. */
export function splitFee(line: VerifyLine) {
  line.sellers = calcSellersAmount(line.sellers, line.serviceFee)
  line.computeType = line.sellers.length > 1 ? '0' : '1'
}

/** A single fee that wasn't typed has the whole fee split anew. */
export function giveTo(line: VerifyLine, technicians: VerifyTechnician[]) {
  line.sellers = technicians
  line.computeType = '1'
  if (technicians.some(({ amount }) => `${amount}` === '')) splitFee(line)
}
