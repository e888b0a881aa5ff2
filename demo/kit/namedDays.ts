import { begin, setClock, TUESDAY } from '../../build/clock'

/** The first import of a test that names days: for it they always lie about the same one. */
begin.setTime(TUESDAY)
setClock(TUESDAY - Date.now())
