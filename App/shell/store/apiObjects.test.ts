/*
 * Runs the API middleware on a store of its own, without the default middlewares, and reads from
 * each API object's state whether its middleware has been reached. The three dispatches share that
 * store, so each expectation builds on the one before.
 */
import { configureStore, Tuple } from '@reduxjs/toolkit';
import { setupListeners } from '@reduxjs/toolkit/query';
import { weatherApi } from '../../home/weather/weatherApi';
import { apiMiddleware } from './apiMiddleware';
import { apiObjects } from './apiObjects';
import { rootReducer } from './rootReducer';

it('hands an action to the API object that it names, and the loss of the network to all', () => {
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple(apiMiddleware) });
  const configs = () =>
    apiObjects.map(({ reducerPath }) => ({ ...store.getState()[reducerPath].config, reducerPath }));
  // An API object notes in its state that its middleware has heard something.
  const heardBy = () => configs().filter(({ middlewareRegistered }) => middlewareRegistered);

  // Begins with a real name but goes on before the slash, so matching by bare prefix would wrongly
  // reach weatherApi.
  store.dispatch({ type: 'weatherApiOther/something' });
  expect(heardBy()).toEqual([]);
  store.dispatch(weatherApi.util.resetApiState());
  expect(heardBy()).toMatchObject([{ reducerPath: 'weatherApi' }]);

  setupListeners(store.dispatch, (dispatch, { onOffline }) => {
    dispatch(onOffline());
    return () => undefined;
  });
  expect(heardBy()).toHaveLength(apiObjects.length);
  expect(configs().filter(({ online }) => online)).toEqual([]);
});
